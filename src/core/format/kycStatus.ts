const VERIFIED = 9;

/** The server sends the identity status as a number or as text. */
export const checkStatus = (
  status: number | string | null | undefined,
  t: (key: 'verified' | 'unverified') => string,
): string => t(Number(status) === VERIFIED ? 'verified' : 'unverified');
