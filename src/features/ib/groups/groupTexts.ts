const GROUPS_PER_LINE = 3;

/** The names in a text with commas, each once: two servers can share one. */
export const groupNames = (groups: string | undefined): string[] => [
  ...new Set(
    (groups ?? '')
      .split(',')
      .map((name) => name.trim())
      .filter(Boolean),
  ),
];

/** A few groups to a line. Narrow lines can end after each comma, too. */
export const groupLines = (groups: string | undefined): string =>
  groupNames(groups)
    .map((name, index) => (index % GROUPS_PER_LINE === 0 ? '\n' : ' ') + name)
    .join(',')
    .trim();

/** A text with commas, as people write them. */
export const spaced = (text: string | undefined): string => (text ?? '').replace(/,\s*/g, ', ');
