import { isRunningInExpoGo, reloadAppAsync } from 'expo';
import { BackHandler } from 'react-native';

export const restartApp = (): Promise<void> => reloadAppAsync();

export const quitApp = (): void => BackHandler.exitApp();

/** Whether the app is a guest in the toolkit's own app, which no store of ours can update. */
export const isDevelopmentHost = (): boolean => isRunningInExpoGo();
