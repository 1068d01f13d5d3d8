import type { IconName } from '@/components/theme/Icon';

import { OptionRow } from './OptionRow';
import type { PickerOption } from './options';
import type { OptionLook } from './pickerProps';

interface OptionItemProps<Option extends PickerOption> extends OptionLook<Option> {
  option: Option;
  isChosen: boolean;
  role: 'radio' | 'checkbox';
  onChoose: (option: Option) => void;
  unchosenGlyph?: IconName;
}

/** An option as its picker's caller wants it drawn. */
export function OptionItem<Option extends PickerOption>({
  option,
  isChosen,
  role,
  onChoose,
  unchosenGlyph,
  renderOption,
  renderLeftSlot,
  optionClassName,
  optionTextClassName,
}: OptionItemProps<Option>) {
  const choose = () => onChoose(option);
  if (renderOption) return renderOption(option, isChosen, choose);
  return (
    <OptionRow
      label={option.label}
      isChosen={isChosen}
      role={role}
      disabled={option.disabled}
      onPress={choose}
      left={renderLeftSlot?.(option)}
      unchosenGlyph={unchosenGlyph}
      className={optionClassName}
      textClassName={optionTextClassName}
    />
  );
}
