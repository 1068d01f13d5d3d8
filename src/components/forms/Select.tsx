import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';

import { OptionItem } from './picker/OptionItem';
import { OPTION_ROW_HEIGHT } from './picker/OptionRow';
import {
  chosenOptions,
  joinLabels,
  readChoice,
  searchByLabel,
  toggleValue,
  type GivenChoice,
  type PickerOption,
  type PickerValue,
} from './picker/options';
import { PickerList } from './picker/PickerList';
import type { PickerProps } from './picker/pickerProps';
import { PickerSearch } from './picker/PickerSearch';
import { PickerTrigger } from './picker/PickerTrigger';
import { useOwnChoice } from './picker/useOwnChoice';

export interface SelectRef {
  open: () => void;
  close: () => void;
  toggle: () => void;
  /** Empties the choice. A picker for one value then reports a record without fields. */
  clear: () => void;
  getValue: () => PickerValue | PickerValue[];
}

interface SingleChoice<Option> {
  multiple?: false;
  onChange?: (option: Option) => void;
}

interface MultipleChoice<Option> {
  multiple: true;
  /** Hears of the chosen options in the order of `options`. */
  onChange?: (options: Option[]) => void;
}

export type SelectProps<Option extends PickerOption> = PickerProps<Option> & {
  ref?: Ref<SelectRef>;
  /** The choice where the caller holds it; null is none. */
  value?: GivenChoice | readonly GivenChoice[];
  /** The first choice where the picker holds it, taken again whenever it changes. */
  defaultValue?: GivenChoice | readonly GivenChoice[];
  placeholder?: string;
  triggerTextClassName?: string;
  title?: ReactNode;
  subTitle?: string;
  showSearch?: boolean;
  searchPlaceholder?: string;
  onSearchChange?: (text: string) => void;
  /** The most labels that the trigger lists; of more it tells the number. */
  maxDisplayCount?: number;
} & (SingleChoice<Option> | MultipleChoice<Option>);

/** Picks one option, or several, from a list in a bottom sheet. */
export function Select<Option extends PickerOption>({
  ref,
  options = [],
  value,
  defaultValue,
  placeholder,
  title = '',
  subTitle,
  showSearch = false,
  searchPlaceholder,
  onSearchChange,
  maxDisplayCount = 3,
  disabled,
  loading,
  iconSize,
  snapPoints,
  children,
  renderOption,
  renderLeftSlot,
  className,
  triggerClassName,
  triggerTextClassName,
  optionClassName,
  optionTextClassName,
  ...choice
}: SelectProps<Option>) {
  const isMultiple = choice.multiple ?? false;
  const { t } = useTranslation();
  const { height } = useSafeAreaFrame();
  const sheet = useRef<CustomActionsheetRef>(null);
  const [text, setText] = useState('');
  const isControlled = value !== undefined;
  const [own, setOwn] = useOwnChoice(
    isControlled,
    readChoice(defaultValue, isMultiple),
    readChoice(undefined, isMultiple),
  );

  // Callers may build the same default anew at every drawing.
  const defaultKey = JSON.stringify(readChoice(defaultValue, isMultiple));
  const [lastDefaultKey, setLastDefaultKey] = useState(defaultKey);
  if (defaultKey !== lastDefaultKey) {
    setLastDefaultKey(defaultKey);
    setOwn(readChoice(defaultValue, isMultiple));
  }

  const values = isControlled ? readChoice(value, isMultiple) : own;
  const chosen = chosenOptions(options, values);

  function choose(option: Option) {
    if (option.disabled) return;
    const next = isMultiple ? toggleValue(values, option.value) : [option.value];
    if (!isControlled) setOwn(next);
    if (choice.multiple) {
      choice.onChange?.(chosenOptions(options, next));
    } else {
      sheet.current?.close();
      choice.onChange?.(option);
    }
  }

  function clear() {
    if (!isControlled) setOwn(readChoice(undefined, isMultiple));
    if (choice.multiple) choice.onChange?.([]);
    else choice.onChange?.({} as Option);
  }

  const open = () => sheet.current?.open();
  useImperativeHandle(ref, () => ({
    open,
    close: () => sheet.current?.close(),
    toggle: () => sheet.current?.toggle(),
    clear,
    getValue: () => (isMultiple ? values : (values[0] ?? '')),
  }));

  let shown = placeholder || t('select.placeholder');
  if (chosen.length > maxDisplayCount) shown = `${chosen.length} ${t('selected')}`;
  else if (chosen.length > 0) shown = joinLabels(isMultiple ? chosen : chosen.slice(0, 1));

  return (
    <View className={className}>
      <PickerTrigger
        custom={typeof children === 'function' ? children(chosen) : children}
        // A trigger of the caller's own speaks for itself.
        label={!children && typeof title === 'string' ? title : undefined}
        text={shown}
        hasChoice={chosen.length > 0}
        disabled={disabled}
        loading={loading}
        iconSize={iconSize}
        onPress={open}
        className={triggerClassName}
        textClassName={triggerTextClassName}
      />
      <CustomActionsheet
        ref={sheet}
        title={title}
        subtitle={subTitle}
        snapPoints={snapPoints}
        subtitleComponent={
          showSearch && (
            <PickerSearch
              value={text}
              placeholder={searchPlaceholder ?? t('select.searchPlaceholder')}
              onChangeText={(next) => {
                setText(next);
                onSearchChange?.(next);
              }}
            />
          )
        }
      >
        <PickerList
          boxStyle={
            // As high as for all options, or the search field would sink while it is typed in.
            showSearch
              ? { height: Math.min(options.length * OPTION_ROW_HEIGHT, height * 0.6) }
              : { maxHeight: height * 0.7 }
          }
          data={showSearch ? searchByLabel(options, text) : options}
          keyExtractor={(option, index) => `${option.value}_${index}`}
          renderItem={({ item }) => (
            <OptionItem
              option={item}
              isChosen={values.includes(item.value)}
              role={isMultiple ? 'checkbox' : 'radio'}
              onChoose={choose}
              renderOption={renderOption}
              renderLeftSlot={renderLeftSlot}
              optionClassName={optionClassName}
              optionTextClassName={optionTextClassName}
            />
          )}
        />
      </CustomActionsheet>
    </View>
  );
}
