/** At most three groups to a line. */
export const groupLines = (groups: string | undefined): string =>
  (groups ?? '').replace(/((?:[^,]*,){3})(?=.)/g, '$1\n');

/** The names in a text with commas. */
export const groupNames = (groups: string | undefined): string[] =>
  (groups ?? '')
    .split(',')
    .map((name) => name.trim())
    .filter(Boolean);
