/** Stands for an amount until the member wants to see it. */
export const HIDDEN = '******';
