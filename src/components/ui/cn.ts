import { twMerge } from 'tailwind-merge';

/** Joins classes; where two set the same thing, the later one holds. */
export const cn = twMerge;
