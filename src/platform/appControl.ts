import { reloadAppAsync } from 'expo';
import { BackHandler } from 'react-native';

export const restartApp = (): Promise<void> => reloadAppAsync();

export const quitApp = (): void => BackHandler.exitApp();
