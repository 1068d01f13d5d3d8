import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import avatar from '@/assets/images/mine/defualt-avatar.png';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { useOpening } from '@/components/sheets/useOpening';
import { cn } from '@/components/ui/cn';
import { DebounceButton } from '@/components/widgets/DebounceButton';

import type { GroupedOption } from './picker/groupedOption';
import { GroupedOptions } from './picker/GroupedOptions';
import { chosenOptions, toggleValue } from './picker/options';
import type { OptionLook } from './picker/pickerProps';
import { useOwnChoice } from './picker/useOwnChoice';

/** What can be chosen, and for whom. */
interface Offer {
  member?: { name?: string; email?: string; superior?: string };
  options?: readonly GroupedOption[];
  /** The trading servers, one tab each; without any, all options stand in one list. */
  exchangeNameList?: readonly string[];
}

interface Opened extends Offer {
  /** Chosen at first. */
  values?: readonly string[];
}

export interface GroupedMultiSelectRef {
  /** What is left out is as the properties have it. */
  open: (opened?: Opened) => void;
  close: () => void;
  toggle: () => void;
  clear: () => void;
  getValue: () => readonly string[];
  getSelectedOptions: () => GroupedOption[];
}

interface GroupedMultiSelectProps extends Offer, OptionLook<GroupedOption> {
  ref?: Ref<GroupedMultiSelectRef>;
  title?: string;
  /** The open state where the owner holds it; without it the reference opens the sheet. */
  isOpen?: boolean;
  onClose?: () => void;
  value?: readonly string[];
  defaultValue?: readonly string[];
  /** Hears of each change at once, or of none where a button confirms them. */
  onChange?: (options: GroupedOption[]) => void;
  showConfirmButton?: boolean;
  confirmText?: string;
  /** The sheet stays open on `false`. */
  onConfirm?: (options: GroupedOption[]) => unknown;
  /** What was confirmed is on its way. */
  isBusy?: boolean;
  className?: string;
  /** Stands in place of the options while there are none yet. */
  children?: ReactNode;
}

/** A sheet in which options are picked that are grouped by trading server. */
export function GroupedMultiSelect({
  ref,
  title = '',
  isOpen: isOpenByOwner,
  onClose,
  member,
  options = [],
  exchangeNameList = [],
  value,
  defaultValue = [],
  onChange,
  showConfirmButton = false,
  confirmText,
  onConfirm,
  isBusy = false,
  className,
  children,
  ...look
}: GroupedMultiSelectProps) {
  const { t } = useTranslation();
  const opening = useOpening<Opened | undefined>();
  const { key, subject: opened } = opening;
  const isOpen = isOpenByOwner ?? opening.isOpen;
  const hasOwnOptions = opened?.options?.length || opened?.exchangeNameList?.length;
  const { options: offered = [], exchangeNameList: names = [] } = hasOwnOptions
    ? opened
    : { options, exchangeNameList };

  const [own, setOwn] = useOwnChoice<readonly string[]>(!!value, defaultValue, []);
  const kept = value ?? own;
  /** Changes that are not confirmed yet. They belong to one opening. */
  const [edit, setEdit] = useState<{ key: number; values: readonly string[] }>();
  const edited = edit?.key === key ? edit.values : undefined;
  const pending = isOpen && showConfirmButton ? (edited ?? opened?.values) : undefined;
  const values = pending ?? kept;
  const chosen = chosenOptions(offered, values);

  function change(next: readonly string[]): void {
    if (showConfirmButton) return setEdit({ key, values: next });
    if (!value) setOwn(next);
    onChange?.(chosenOptions(offered, next));
  }

  const leave = () => {
    opening.close();
    onClose?.();
  };

  async function confirm(): Promise<void> {
    // What is merely shown has nothing to confirm.
    const isAsked = showConfirmButton && (isOpenByOwner || opened || edited);
    if (isAsked && (await onConfirm?.(chosen)) === false) return;
    leave();
  }

  useImperativeHandle(ref, () => ({
    open(opened = {}) {
      if (opened.values && !showConfirmButton && !value) setOwn(opened.values);
      opening.open(opened);
    },
    close: opening.close,
    toggle: () => (opening.isOpen ? opening.close() : opening.open(undefined)),
    clear() {
      if (!value) setOwn([]);
      onChange?.([]);
    },
    getValue: () => values,
    getSelectedOptions: () => chosen,
  }));

  return (
    <CustomActionsheet isOpen={isOpen} onClose={leave} title={title} snapPoints={[95]}>
      <View className={cn('flex-1', className)}>
        <MemberCard {...(opened?.member ?? member)} />
        {children || (
          <GroupedOptions
            options={isBusy ? offered.map((option) => ({ ...option, disabled: true })) : offered}
            exchangeNameList={names}
            values={values}
            onToggle={(option) => !option.disabled && change(toggleValue(values, option.value))}
            confirm={
              <DebounceButton
                text={
                  (confirmText ?? t('confirm')) + (chosen.length > 0 ? `(${chosen.length})` : '')
                }
                height={40}
                loading={isBusy}
                onPress={() => void confirm()}
              />
            }
            isConfirmed={showConfirmButton}
            {...look}
          />
        )}
      </View>
    </CustomActionsheet>
  );
}

function MemberCard({ name, email, superior }: NonNullable<Offer['member']>) {
  const { t } = useTranslation('common', { keyPrefix: 'scheTips' });
  return (
    <View className="flex-row items-center gap-3 py-3">
      <Image source={avatar} className="size-11 rounded-full" />
      <View className="min-w-0 flex-1 gap-0.5">
        <Text numberOfLines={1} className="text-sm font-semibold text-text-900">
          {name || '--'}
        </Text>
        <Text className="text-xs text-text-600">
          {t('email')} {email || '--'}
        </Text>
        <Text className="text-xs text-text-600">
          {t('superiorName')} {superior || '--'}
        </Text>
      </View>
    </View>
  );
}
