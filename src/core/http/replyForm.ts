import { isRecord } from '../records';

/**
 * What a reply looks like with nothing in it: its lists, and the records that are always there. A
 * list names them in one sample row where its rows have any. Null stands where it has a meaning, and
 * a function gives the form of what may be missing altogether.
 */
export type EmptyReply<Reply> =
  | EmptyForm<NonNullable<Reply>>
  | (null extends Reply ? null : never)
  | (undefined extends Reply ? () => EmptyForm<NonNullable<Reply>> : never);

type EmptyForm<Reply> = Reply extends readonly (infer Row)[]
  ? readonly [EmptyReply<Row>] | (Row extends object ? HasNone<Holders<Row>> : readonly [])
  : Reply extends object
    ? { [Field in Holders<Reply>]-?: EmptyReply<Reply[Field]> } & {
        [Field in keyof Reply]?: EmptyReply<Reply[Field]>;
      }
    : Reply;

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

type HasNone<Field> = [Field] extends [never] ? readonly [] : never;

const isHollow = (value: unknown): boolean => isRecord(value) && Object.keys(value).length === 0;

/** Servers wrap some lists, and number the rows of those that they have filtered. */
function rowsIn(came: unknown): unknown[] {
  if (Array.isArray(came)) return came;
  if (!isRecord(came)) return [];
  if ('list' in came) return rowsIn(came.list);
  return Object.keys(came).every((key) => Number(key) >= 0) ? Object.values(came) : [];
}

/**
 * Lays the empty form under what came: whatever is no list becomes an empty one, and null in a
 * record becomes missing. Numbers and texts stay as they came.
 */
export function inForm(came: unknown, empty: unknown): unknown {
  if (typeof empty === 'function') {
    const form: unknown = empty();
    const isThere = isRecord(came) && (Array.isArray(form) || !isHollow(came));
    return isThere ? inForm(came, form) : undefined;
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
  return isRecord(came) ? empty : (came ?? empty ?? undefined);
}

function recordIn(came: unknown, forms: Record<string, unknown>): Record<string, unknown> {
  const fields = isRecord(came) && !Array.isArray(came) ? came : {};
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
