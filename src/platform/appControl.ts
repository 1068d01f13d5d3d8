import { isRunningInExpoGo, reloadAppAsync } from 'expo';
import { BackHandler, Platform } from 'react-native';

export const restartApp = (): Promise<void> => reloadAppAsync();

/** Missing on iPhones, where no app may end itself. */
export const quitApp = Platform.OS === 'ios' ? undefined : (): void => BackHandler.exitApp();

/** Whether the app is a guest in the toolkit's own app, which no store of ours can update. */
export const isDevelopmentHost = (): boolean => isRunningInExpoGo();
