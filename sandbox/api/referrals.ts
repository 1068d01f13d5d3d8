import type { Family } from '../reply';

export const createReferralHandlers: Family = () => ({});
