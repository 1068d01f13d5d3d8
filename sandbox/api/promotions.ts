import type { Family } from '../reply';

export const createPromotionHandlers: Family = () => ({});
