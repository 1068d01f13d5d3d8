import { pause } from '@/core/pause';

/** Leaves a sheet whose work is done on screen for a moment, so that the member sees what was done. */
export const letRead = (): Promise<void> => pause(1000);
