/** The browser asks when a page uses the camera. */
export const askForCamera = async (): Promise<void> => {};
