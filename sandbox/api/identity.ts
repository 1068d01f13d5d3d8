import type { Family } from '../reply';

export const createIdentityHandlers: Family = () => ({});
