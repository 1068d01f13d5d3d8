import type { Family } from '../reply';

export const createAuthenticatorHandlers: Family = () => ({});
