import { BackHandler } from 'react-native';

/** Hears the phone's back key until released. The latest handler that returns true consumes the press. */
export function onBackKey(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
