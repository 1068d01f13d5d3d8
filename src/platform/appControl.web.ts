export const restartApp = async (): Promise<void> => window.location.reload();

/** A page cannot close itself. */
export const quitApp = (): void => {};

export const isDevelopmentHost = (): boolean => false;
