import { isRecord } from '@/core/records';

/** A symbol by its name. */
export interface CommissionSymbolOption {
  label: string;
  value: string;
}

export interface CommissionSymbolCategory {
  id: string;
  name: string;
  /** Each of them once. */
  symbols: CommissionSymbolOption[];
}

export const ALL_SYMBOL_CATEGORY_ID = '__all__';

/** What tells categories apart: some servers give all of theirs one number. */
export const categoryKey = ({ id, name }: CommissionSymbolCategory): string => `${id}/${name}`;

const uniqueOptions = (names: readonly string[]): CommissionSymbolOption[] =>
  [...new Set(names)].filter(Boolean).map((name) => ({ label: name, value: name }));

const valuesOf = (category: CommissionSymbolCategory): string[] =>
  category.symbols.map(({ value }) => value);

/** Puts a category with every symbol before the others. */
export const withAllSymbolCategory = (
  categories: readonly CommissionSymbolCategory[],
  name = 'All',
): CommissionSymbolCategory[] =>
  categories.length === 0
    ? []
    : [
        { id: ALL_SYMBOL_CATEGORY_ID, name, symbols: uniqueOptions(categories.flatMap(valuesOf)) },
        ...categories,
      ];

export const hasAllSymbolsOf = (
  selection: readonly string[],
  category: CommissionSymbolCategory,
): boolean => valuesOf(category).every((value) => selection.includes(value));

export const selectAllSymbolsInCategory = (
  selection: readonly string[],
  category: CommissionSymbolCategory | undefined,
): readonly string[] =>
  category ? [...new Set([...selection, ...valuesOf(category)])] : selection;

/** Adds what is missing of the category, or takes it out of the selection when nothing is. */
export function toggleAllSymbolsInCategory(
  selection: readonly string[],
  category: CommissionSymbolCategory | undefined,
): readonly string[] {
  if (!category || !hasAllSymbolsOf(selection, category)) {
    return selectAllSymbolsInCategory(selection, category);
  }
  const values = valuesOf(category);
  return selection.filter((value) => !values.includes(value));
}

// Servers differ in how they write their categories.

const LISTS = ['list', 'category_list', 'categories', 'symbol_list'];
const NAMES = ['category', 'category_name', 'name', 'title', 'server_name', 'group_name'];
const IDS = ['id', 'category_id', 'server_id'];
const SYMBOLS = ['symbols', 'symbol_list', 'list', 'children', 'items'];
const SYMBOL_NAMES = ['symbol', 'name', 'label', 'value', 'code'];

/** The first of the fields that the record has. */
const read = (record: unknown, fields: readonly string[]): unknown =>
  isRecord(record)
    ? fields.map((field) => record[field]).find((value) => value !== undefined && value !== null)
    : undefined;

const readSymbols = (symbols: unknown): CommissionSymbolOption[] =>
  Array.isArray(symbols)
    ? uniqueOptions(
        symbols.map((symbol: unknown) =>
          String((isRecord(symbol) ? read(symbol, SYMBOL_NAMES) : symbol) ?? ''),
        ),
      )
    : [];

function readCategory(entry: unknown, index: number): CommissionSymbolCategory {
  const name = String(read(entry, NAMES) ?? index + 1);
  return {
    id: String(read(entry, IDS) ?? name),
    name,
    symbols: readSymbols(read(entry, SYMBOLS)),
  };
}

function readCategories(list: unknown): CommissionSymbolCategory[] {
  if (Array.isArray(list)) return list.map(readCategory);
  return isRecord(list)
    ? Object.entries(list).map(([name, symbols]) => ({
        id: name,
        name,
        symbols: readSymbols(symbols),
      }))
    : [];
}

/** The categories that a member can pick from: those with symbols, and not the server's "default". */
export function normalizeCommissionSymbolCategories(reply: unknown): CommissionSymbolCategory[] {
  const data = read(reply, ['data']) ?? reply;
  return readCategories(read(data, LISTS) ?? data).filter(
    ({ name, symbols }) => symbols.length > 0 && name.trim().toLowerCase() !== 'default',
  );
}
