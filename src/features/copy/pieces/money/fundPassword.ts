const DIGITS = 6;

export const isWhole = (password: string): boolean => password.length === DIGITS;
