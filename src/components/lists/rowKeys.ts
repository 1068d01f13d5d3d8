/** A row's own number, by which it is known when it comes again; undefined where it has none. */
export type IdOf<Row> = (row: Row) => string | undefined;

/** Servers write the same number as a number and as text, and none in many ways. */
export const idText = (id: string | number | null | undefined): string | undefined =>
  id && id !== '0' ? String(id) : undefined;

export interface Rows<Row> {
  rows: readonly Row[];
  idOf: IdOf<Row>;
}

/** A row as the list knows it by now, for what was opened from it. */
export const rowNow = <Row>({ rows, idOf }: Rows<Row>, row: Row): Row => {
  const id = idOf(row);
  return rows.find((one) => id !== undefined && idOf(one) === id) ?? row;
};

/** Tells the rows on screen apart: by their own numbers, where they have none by their places. */
export function keysOf<Row>({ rows, idOf }: Rows<Row>): string[] {
  const taken = new Set<string>();
  return rows.map((row, place) => {
    const id = idOf(row);
    if (id === undefined || taken.has(id)) return `#${place}`;
    taken.add(id);
    return id;
  });
}
