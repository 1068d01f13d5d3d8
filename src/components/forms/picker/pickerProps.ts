import type { ReactNode } from 'react';

import type { PickerOption } from './options';

/** What the pickers of options have in common. */
export interface PickerProps<Option extends PickerOption> extends OptionLook<Option> {
  options?: readonly Option[];
  disabled?: boolean;
  /** Shows a spinner in place of the trigger's arrow. */
  loading?: boolean;
  iconSize?: number;
  /** The height of the sheet in percent of the window's. */
  snapPoints?: readonly number[];
  /** Stands in place of the default trigger. */
  children?: ReactNode | ((chosen: Option[]) => ReactNode);
  className?: string;
  triggerClassName?: string;
}

export interface OptionLook<Option extends PickerOption> {
  /** Draws a whole row. */
  renderOption?: (option: Option, isChosen: boolean, choose: () => void) => ReactNode;
  /** Drawn before the label of a default row. */
  renderLeftSlot?: (option: Option) => ReactNode;
  optionClassName?: string;
  optionTextClassName?: string;
}
