import { isRecord } from '@/core/records';

/** Some servers leave the quotes and brackets of a list around its names. */
const bare = (name: string): string => name.trim().replace(/^\[?"/, '').replace(/"\]?$/, '').trim();

const read = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

/** The symbols of a copy, each once: they come as a list, as its JSON text, or with blanks or commas between. */
export function symbolNames(symbols: unknown): string[] {
  const parsed = typeof symbols === 'string' ? read(symbols) : symbols;
  const list = Array.isArray(parsed)
    ? parsed.filter((name) => typeof name === 'string')
    : typeof symbols === 'string' && !isRecord(parsed)
      ? symbols.split(/[\s,]+/)
      : [];
  return [...new Set(list.map(bare).filter(Boolean))];
}
