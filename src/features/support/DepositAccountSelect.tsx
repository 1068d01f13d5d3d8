/*
 * Lets the member pick an account from a list that the parent loads. The loaded accounts are
 * turned into options, the current value is looked up among them, and the result fills the closed
 * box, while a press on it opens the options as radio rows. A failed load replaces the whole
 * control with a retry button.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import { Select } from '@/components/forms/Select';
import type { Loaded } from '@/components/lists/useLoaded';
import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { WorkOrderAccount } from '@/core/api/workOrderApi';
import { ChoiceBox } from '@/shared/funding/ChoiceBox';

import { toAccountOptions, type AccountOption } from './newWorkOrder';

interface DepositAccountSelectProps {
  accounts: Loaded<WorkOrderAccount[]>;
  /**
   * The value of the chosen option, not its label. If no option has it, the box shows a text
   * instead of an account.
   */
  value: string;
  onChange: (value: string) => void;
  disabled?: boolean;
}

/**
 * Draws an account both in the option rows and in the closed box, so that it looks the same in
 * both. The badge keeps its width, and a long label is cut to one line.
 */
const Account = ({ type, label }: AccountOption) => (
  <View className="shrink flex-row items-center gap-2">
    <StatusBadge text={type} tone="neutral" className="shrink-0 self-center" />
    <Text numberOfLines={1} className="shrink text-sm text-text-900">
      {label}
    </Text>
  </View>
);

/** Chooses the trading account that a work order is about. */
export function DepositAccountSelect({
  accounts: { data, status, reload },
  value,
  onChange,
  disabled,
}: DepositAccountSelectProps) {
  const { t } = useTranslation(['workOrderCenter', 'common']);
  // Without data the list is empty, and an empty list disables the select even if the parent does
  // not.
  const options = toAccountOptions(data ?? []);
  const chosen = options.find((account) => account.value === value);

  // Comes before the select, so a failed load hides the options even if older data is still there.
  if (status === 'failed') return <RetryButton onPress={reload} />;
  return (
    <Select
      options={options}
      value={value}
      title={t('new.selectAccountTitle')}
      snapPoints={[60]}
      disabled={disabled || options.length === 0}
      onChange={(account) => onChange(account.value)}
      renderOption={(account, isChosen, choose) => (
        <ChoicePressable
          role="radio"
          aria-checked={isChosen}
          onPress={choose}
          className={cn(
            'min-h-12 flex-row items-center justify-between gap-3 px-3 py-2.5',
            isChosen ? 'bg-primary-50' : 'active:bg-background-100',
          )}
        >
          <Account {...account} />
          {isChosen && <Icon name="yes1" size={16} className="text-primary-950" />}
        </ChoicePressable>
      )}
    >
      <ChoiceBox isLoading={status === 'loading'} disabled={disabled}>
        {chosen ? (
          <Account {...chosen} />
        ) : (
          <Text numberOfLines={1} className="shrink text-sm text-text-500">
            {options.length > 0 ? t('new.selectedAccountPlaceholder') : t('common:noData')}
          </Text>
        )}
      </ChoiceBox>
    </Select>
  );
}
