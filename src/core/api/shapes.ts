/** Shapes that many endpoints share. The records of a list belong to the feature that shows them. */

export interface PageQuery {
  /** Counts from 1. */
  page: number;
  page_size: number;
}

export interface List<Row> {
  list: Row[];
}

export interface Page<Row> extends List<Row> {
  total: number;
}

export type Id = number | string;

/** Unix seconds. Screens differ in how they send a missing bound. */
export type TimeBound = number | string | null;

/** Unix seconds, both inclusive. */
export interface TimeWindow {
  start_time: number;
  end_time: number;
}

export interface OptionalWindow {
  start_time?: TimeBound;
  end_time?: TimeBound;
}
