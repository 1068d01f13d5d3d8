import type { Family } from '../reply';

export const createLoginRecordHandlers: Family = () => ({});
