import type { PickerOption } from './options';

export interface GroupedOption extends PickerOption {
  value: string;
  /** The trading server that it belongs to. */
  keyName?: string;
}

/** Some options under names that tell them apart where servers stand side by side. */
export const withServerNames = (options: readonly GroupedOption[]): GroupedOption[] =>
  options.map((option) => {
    const isShared = options.filter(({ label }) => label === option.label).length > 1;
    return isShared && option.keyName
      ? { ...option, label: `${option.keyName}/${option.label}` }
      : option;
  });
