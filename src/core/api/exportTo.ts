import { ask } from '../http/ask';

/** Asks for a file in the download centre. The screens explain a refusal themselves. */
export const exportTo =
  <Filter extends object = object>(path: string) =>
  (filter: Filter) =>
    ask<{ module_name?: string; duplicate?: boolean }>({}, path, filter, { isBackground: true });
