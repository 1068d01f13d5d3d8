export const restartApp = async (): Promise<void> => window.location.reload();

/** A page cannot close itself. */
export const quitApp = undefined;

export const isDevelopmentHost = (): boolean => false;
