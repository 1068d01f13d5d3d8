import { CheckboxItem } from '@/components/forms/CheckboxItem';

interface SymbolChipsProps {
  symbols: readonly string[];
  chosen: readonly string[];
  onChange: (symbols: string[]) => void;
  /** The rows that show at once. */
  maxRows?: number;
}

/** The symbols that can be copied. */
export const SymbolChips = ({ symbols, chosen, ...rest }: SymbolChipsProps) => (
  <CheckboxItem
    options={symbols.map((symbol) => ({ lable: symbol, value: symbol }))}
    value={chosen}
    selectedClassName="border-primary-950 bg-primary-50 text-primary-950"
    unselectedClassName="border-border-200 text-text-500"
    {...rest}
  />
);
