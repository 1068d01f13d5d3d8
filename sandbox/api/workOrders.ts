import type { Family } from '../reply';

export const createWorkOrderHandlers: Family = () => ({});
