/** A text with what the server has told in it, such as orDash`ID: ${id}`. What is missing reads "-". */
export const orDash = (texts: TemplateStringsArray, ...values: unknown[]): string =>
  String.raw({ raw: texts }, ...values.map((value) => ((value ?? '') === '' ? '-' : value)));

/**
 * Two of them side by side, such as lots and their unit. Components take this one: the React Compiler
 * gives up on those that tag a text themselves.
 */
export const pairOrDash = (first: unknown, second: unknown): string => orDash`${first} ${second}`;
