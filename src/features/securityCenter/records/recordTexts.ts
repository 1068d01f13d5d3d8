/** Where a sign-in came from. */
export const regionOf = ({ country, city }: { country?: string; city?: string }): string =>
  [country, city].filter(Boolean).join(' ');
