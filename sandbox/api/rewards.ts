import type { Family } from '../reply';

export const createRewardHandlers: Family = () => ({});
