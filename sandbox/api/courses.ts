import type { Family } from '../reply';

export const createCourseHandlers: Family = () => ({});
