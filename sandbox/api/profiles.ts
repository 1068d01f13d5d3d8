import type { Family } from '../reply';

export const createProfileHandlers: Family = () => ({});
