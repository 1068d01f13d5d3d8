import type { Family } from '../reply';

export const createContactDetailHandlers: Family = () => ({});
