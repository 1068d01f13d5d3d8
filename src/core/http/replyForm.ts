import { readAmount } from '../format/amount';
import { isRecord } from '../records';

/**
 * What a reply looks like with nothing in it. It names all that screens go into or reckon with: the
 * lists, with one sample row where rows hold any of this, the records that are always there, numbers
 * and flags. The form says what a screen finds when nothing came:
 * - `0`, `''`, `[row]`, `{}`: just that, the list without a row. The value is always there.
 * - `() => 0`: no value. A field is missing then, and a whole answer is null.
 * - `null`: null, where the server wrote it. It has a meaning there.
 */
export type EmptyReply<Reply> =
  | EmptyForm<NonNullable<Reply>>
  | (null extends Reply ? (NeedsForm<NonNullable<Reply>> extends true ? never : null) : never)
  | (undefined extends Reply ? () => EmptyForm<NonNullable<Reply>> : never);

/** The same for a whole answer. */
export type EmptyData<Data> =
  EmptyReply<Data> | (null extends Data ? () => EmptyForm<NonNullable<Data>> : never);

type EmptyForm<Reply> = Reply extends readonly (infer Row)[]
  ? readonly [EmptyReply<Row>] | (NeedsForm<Row> extends true ? never : readonly [])
  : Reply extends object
    ? { [Field in NamedIn<Reply>]-?: EmptyReply<Reply[Field]> } & {
        [Field in keyof Reply]?: EmptyReply<Reply[Field]>;
      }
    : Reply;

type NamedIn<Reply> = keyof {
  [Field in keyof Reply as IsNamed<Reply[Field]> extends true ? Field : never]: never;
};

/** Records that are always there are named, and of the others those that hold what is. */
type IsNamed<Value> = [Value] extends [object] ? true : NeedsForm<NonNullable<Value>>;

type NeedsForm<Value> = [Value] extends [never]
  ? false
  : [Value] extends [readonly unknown[] | number | boolean]
    ? true
    : [Value] extends [object]
      ? HoldsNamed<Value>
      : false;

type HoldsNamed<Reply> = [NamedIn<Reply>] extends [never] ? false : true;

const isHollow = (value: unknown): boolean => isRecord(value) && Object.keys(value).length === 0;

/** Whether nothing came. In place of a record, false and 0 are nothing too. */
const isMissing = (came: unknown, form: unknown): boolean =>
  (came ?? '') === '' || (!Array.isArray(form) && (isHollow(came) || (isRecord(form) && !came)));

/** Servers wrap some lists, and number the rows of those that they have filtered. */
function rowsIn(came: unknown): unknown[] {
  if (Array.isArray(came)) return came;
  if (!isRecord(came)) return [];
  if ('list' in came) return rowsIn(came.list);
  return Object.keys(came).every((key) => Number(key) >= 0) ? Object.values(came) : [];
}

/** Whether a flag is set, as a number, a text or otherwise. */
const isSet = (came: unknown): boolean =>
  isRecord(came) ? !isHollow(came) : !!came && Number(came) !== 0 && came !== 'false';

/** Makes of a value what the form names: a flag, a number or a text. */
function valueIn(came: unknown, empty: unknown): unknown {
  if (typeof empty === 'boolean') return (came ?? '') === '' ? empty : isSet(came);
  if (isRecord(came)) return empty;
  if (typeof empty === 'string') return String(came ?? empty);
  if (typeof empty === 'number') {
    return typeof came === 'boolean' ? Number(came) : (readAmount(came)?.toNumber() ?? empty);
  }
  return came ?? empty ?? undefined;
}

function recordIn(came: unknown, forms: Record<string, unknown>): Record<string, unknown> {
  // A record whose keys count from 0 comes as a list.
  const fields = isRecord(came) ? came : {};
  const record: Record<string, unknown> = {};
  const read = (key: string): void => {
    const value = inForm(fields[key], forms[key]);
    if (value !== undefined) record[key] = value;
  };
  Object.keys(fields).forEach(read);
  Object.keys(forms)
    .filter((key) => !(key in fields))
    .forEach(read);
  return record;
}

/**
 * Lays the empty form under what came: whatever is no list becomes an empty one, and null in a
 * record becomes missing. Numbers and texts that the form does not name stay as they came.
 */
export function inForm(came: unknown, empty: unknown): unknown {
  if (typeof empty === 'function') {
    const form: unknown = empty();
    return isMissing(came, form) ? undefined : inForm(came, form);
  }
  if (empty === null && (came === null || isHollow(came))) return null;
  if (Array.isArray(empty)) {
    return rowsIn(came)
      .filter((row) => row !== null)
      .map((row) => inForm(row, empty[0]));
  }
  const form = empty ?? came;
  // Places may count in a list that the form does not name.
  if (Array.isArray(form)) return form.map((element) => inForm(element, undefined));
  if (isRecord(form)) return recordIn(came, isRecord(empty) ? empty : {});
  return valueIn(came, empty);
}
