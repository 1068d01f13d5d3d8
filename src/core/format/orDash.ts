/** A text with what the server has told in it, such as orDash`ID: ${id}`. What is missing reads "-". */
export const orDash = (texts: TemplateStringsArray, ...values: unknown[]): string =>
  String.raw({ raw: texts }, ...values.map((value) => ((value ?? '') === '' ? '-' : value)));
