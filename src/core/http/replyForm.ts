import { isRecord } from '../records';

/** The fields that screens go into without asking whether they are there. */
type Holders<Reply> = keyof {
  [
    Field in keyof Reply as Reply[Field] extends object
      ? Field
      : NonNullable<Reply[Field]> extends readonly unknown[]
        ? Field
        : never
  ]: never;
};

/**
 * What a reply looks like with nothing in it: its lists, and the records that are always there. A
 * list names them in one sample row where its rows have any. Null stands where it has a meaning.
 */
export type EmptyReply<Reply> = Reply extends readonly (infer Row)[]
  ? readonly [EmptyReply<Row>] | (Row extends object ? HasNone<Holders<Row>> : readonly [])
  : Reply extends object
    ? { [Field in Holders<Reply>]-?: EmptyReply<Reply[Field]> } & {
        [Field in keyof Reply]?: EmptyReply<Reply[Field]>;
      }
    : Reply;

type HasNone<Field> = [Field] extends [never] ? readonly [] : never;

const isHollow = (value: unknown): boolean => isRecord(value) && Object.keys(value).length === 0;

/** Servers number the rows of a list that they have filtered, which makes a record of it. */
function rowsIn(came: unknown): unknown[] {
  if (Array.isArray(came)) return came;
  const isNumbered = isRecord(came) && Object.keys(came).every((key) => Number(key) >= 0);
  return isNumbered ? Object.values(came) : [];
}

/**
 * Lays the empty form under what came: whatever is no list becomes an empty one, and null in a
 * record becomes missing. Numbers and texts stay as they came.
 */
export function inForm(came: unknown, empty: unknown): unknown {
  if (empty === null && isHollow(came)) return null;
  const form = empty ?? came;
  if (Array.isArray(empty)) {
    return rowsIn(came)
      .filter((row) => row !== null)
      .map((row) => inForm(row, empty[0]));
  }
  // Places may count in a list that the form does not name.
  if (Array.isArray(form)) return form.map((element) => inForm(element, undefined));
  if (!isRecord(form)) return came ?? empty;
  const fields = isRecord(came) && !Array.isArray(came) ? came : {};
  const forms = isRecord(empty) ? empty : {};
  const record: Record<string, unknown> = {};
  for (const key of Object.keys(fields)) {
    const value = inForm(fields[key], forms[key]);
    if (value !== undefined) record[key] = value;
  }
  for (const key of Object.keys(forms)) {
    if (forms[key] !== null) record[key] ??= inForm(undefined, forms[key]);
  }
  return record;
}
