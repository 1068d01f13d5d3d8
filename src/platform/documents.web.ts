import type { Documents } from './documents.types';

/** A browser has no such folder. */
export const documents: Documents | null = null;
