import { isRecord } from '../records';

/**
 * One parameter of a route. The app's own screens give it as its type says; a link writes texts
 * only, and whatever it likes. What cannot be read counts as not given.
 */
export interface Param<Value = unknown, IsOptional extends boolean = boolean> {
  read: (value: unknown) => Value | undefined;
  isOptional: IsOptional;
  /** No link may give it, and it stands in no address. */
  isInternal: boolean;
}

export type ParamTable = Record<string, Param>;

const param = <Value>(read: Param<Value>['read']): Param<Value, false> => ({
  read,
  isOptional: false,
  isInternal: false,
});

/** The server writes some names as numbers. */
export const text = param((value) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined,
);

const toNumber = (value: unknown): number | undefined => {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
};

export const number = param(toNumber);

/** A small whole number, such as the index of a tab or the decimals of a price. */
export const count = param((value) => {
  const number = toNumber(value);
  return number !== undefined && /^\d\d?$/.test(String(number)) ? number : undefined;
});

export const flag = param((value) => {
  if (value === true || value === 'true' || value === '1') return true;
  return value === false || value === 'false' || value === '0' ? false : undefined;
});

/** The server's ids come as numbers or as texts. */
export const id = param((value) =>
  typeof value === 'number' || (typeof value === 'string' && value) ? value : undefined,
);

export const oneOf = <Value extends string>(...values: readonly Value[]) =>
  param((value) => values.find((known) => known === value));

export const internal = <Value, IsOptional extends boolean>(
  param: Param<Value, IsOptional>,
): Param<Value, IsOptional> => ({ ...param, isInternal: true });

/** An object that the app hands over. Its type is taken on trust, so no link may give it. */
export const record = <Value extends object>() =>
  internal(param((value) => (isRecord(value) ? (value as Value) : undefined)));

export const optional = <Value>(param: Param<Value>): Param<Value, true> => ({
  ...param,
  isOptional: true,
});

type ValueOf<Given> = Given extends Param<infer Value> ? Value : never;

/** The parameters as a record. */
export type ParamValues<Table> = {
  [Name in keyof Table as Table[Name] extends Param<unknown, true> ? never : Name]: ValueOf<
    Table[Name]
  >;
} & {
  [Name in keyof Table as Table[Name] extends Param<unknown, true> ? Name : never]?: ValueOf<
    Table[Name]
  >;
};

export function readParams(table: ParamTable, given: unknown): Record<string, unknown> {
  const values = isRecord(given) ? given : {};
  return Object.fromEntries(
    Object.entries(table).flatMap(([name, { read }]) => {
      const value = read(values[name]);
      return value === undefined ? [] : [[name, value]];
    }),
  );
}
