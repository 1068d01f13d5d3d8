import type { Family } from '../reply';

export const createAgreementHandlers: Family = () => ({});
