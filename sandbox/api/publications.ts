import type { Family } from '../reply';

export const createPublicationHandlers: Family = () => ({});
