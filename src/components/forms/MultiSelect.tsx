import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import { DebounceButton } from '@/components/widgets/DebounceButton';

import { RemovableTags, TriggerTags } from './picker/ChosenTags';
import { OptionItem } from './picker/OptionItem';
import {
  chosenOptions,
  joinLabels,
  toggleValue,
  type PickerOption,
  type PickerValue,
} from './picker/options';
import { PagedOptions, type Paging } from './picker/PagedOptions';
import { PickerBox } from './picker/PickerList';
import type { PickerProps } from './picker/pickerProps';
import { PickerSearch } from './picker/PickerSearch';
import { PickerTrigger } from './picker/PickerTrigger';
import { useOwnChoice } from './picker/useOwnChoice';

export interface MultiSelectRef<Option> {
  /** Asks for the first options when there are none. */
  open: () => void;
  close: () => void;
  toggle: () => void;
  clear: () => void;
  getValue: () => readonly PickerValue[];
  getSelectedOptions: () => Option[];
}

interface MultiSelectProps<Option extends PickerOption> extends PickerProps<Option>, Paging {
  ref?: Ref<MultiSelectRef<Option>>;
  value?: readonly PickerValue[];
  defaultValue?: readonly PickerValue[];
  /** Hears of the chosen options among the loaded ones. */
  onChange?: (options: Option[]) => void;
  placeholder?: string;
  title?: string;
  showSearch?: boolean;
  searchPlaceholder?: string;
  /** Asks the caller for the options that match the text. */
  onSearchChange?: (text: string) => void;
  searchLoading?: boolean;
  /** Makes the list 230 points high. */
  customHeight?: boolean;
  showConfirmButton?: boolean;
  confirmText?: string;
  onConfirm?: (options: Option[]) => void;
}

/** Picks several options from a long list that the server pages and searches. */
export function MultiSelect<Option extends PickerOption>({
  ref,
  options = [],
  value,
  defaultValue = [],
  onChange,
  placeholder = '请选择',
  title = '',
  showSearch = true,
  searchPlaceholder = '搜索',
  onSearchChange,
  searchLoading = false,
  customHeight = false,
  showConfirmButton = false,
  confirmText,
  onConfirm,
  disabled,
  loading,
  iconSize,
  snapPoints,
  children,
  className,
  triggerClassName,
  renderOption,
  renderLeftSlot,
  optionClassName,
  optionTextClassName,
  ...paging
}: MultiSelectProps<Option>) {
  const { t } = useTranslation();
  const { height } = useSafeAreaFrame();
  const sheet = useRef<CustomActionsheetRef>(null);
  const [text, setText] = useState('');
  const [own, setOwn] = useOwnChoice<readonly PickerValue[]>(!!value, defaultValue, []);
  const values = value ?? own;
  const chosen = chosenOptions(options, values);

  function change(next: readonly PickerValue[]) {
    if (!value) setOwn(next);
    onChange?.(chosenOptions(options, next));
  }

  const toggle = (option: PickerOption) => change(toggleValue(values, option.value));

  function open() {
    if (options.length === 0) paging.onRefresh?.();
    sheet.current?.open();
  }

  useImperativeHandle(ref, () => ({
    open,
    close: () => sheet.current?.close(),
    toggle: () => sheet.current?.toggle(),
    clear: () => change([]),
    getValue: () => values,
    getSelectedOptions: () => chosen,
  }));

  return (
    <View className={className}>
      <PickerTrigger
        custom={typeof children === 'function' ? children(chosen) : children}
        // A trigger of the caller's own speaks for itself.
        label={children ? undefined : title}
        text={joinLabels(chosen) || placeholder}
        hasChoice={chosen.length > 0}
        disabled={disabled}
        loading={loading}
        iconSize={iconSize}
        onPress={open}
        className={triggerClassName}
      >
        {chosen.length > 0 && <TriggerTags options={chosen} />}
      </PickerTrigger>
      <CustomActionsheet
        ref={sheet}
        title={title}
        snapPoints={snapPoints}
        subtitleComponent={
          <>
            {showSearch && (
              <PickerSearch
                value={text}
                placeholder={searchPlaceholder}
                editable={!searchLoading}
                onChangeText={(next) => {
                  setText(next);
                  if (!next) onSearchChange?.('');
                }}
                // The keyboard's search key leaves the field too.
                onBlur={() => text && onSearchChange?.(text)}
              />
            )}
            {chosen.length > 0 && <RemovableTags options={chosen} onRemove={toggle} />}
          </>
        }
      >
        <PickerBox style={{ height: customHeight ? 230 : height * 0.6 }}>
          <PagedOptions
            options={options}
            renderItem={(option) => (
              <OptionItem
                option={option}
                isChosen={values.includes(option.value)}
                role="checkbox"
                onChoose={(pressed) => !pressed.disabled && toggle(pressed)}
                renderOption={renderOption}
                renderLeftSlot={renderLeftSlot}
                optionClassName={optionClassName}
                optionTextClassName={optionTextClassName}
              />
            )}
            {...paging}
          />
        </PickerBox>
        {showConfirmButton && (
          <DebounceButton
            text={confirmText ?? t('confirm')}
            height={44}
            className="mb-3"
            onPress={() => {
              onConfirm?.(chosen);
              sheet.current?.close();
            }}
          />
        )}
      </CustomActionsheet>
    </View>
  );
}
