import { useState } from 'react';

import { acceptDecimal } from './decimalText';
import { readPlainNumber } from './typedNumber';

interface DecimalTextOptions {
  /** A plain number, or "". */
  value: string;
  onChangeText?: (text: string) => void;
  digits?: number;
}

/**
 * What a text field needs to take a number: it shows what is typed, while its owner gets the number
 * that counts. Once the field is left it shows that too.
 */
export function useDecimalText({ value, onChangeText, digits = 2 }: DecimalTextOptions) {
  const [typed, setTyped] = useState(value);
  const read = (text: string) => readPlainNumber(text, { digits });
  const shown = read(typed) === value ? typed : value;
  return {
    value: shown,
    filter: (text: string) => acceptDecimal(text, { digits }) ?? shown,
    onChangeText(text: string): void {
      setTyped(text);
      onChangeText?.(read(text));
    },
    onBlur: () => setTyped(value),
  };
}
