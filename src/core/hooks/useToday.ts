import dayjs, { type Dayjs } from 'dayjs';
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function onReturn(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

const midnight = (): number => dayjs().startOf('day').valueOf();

/**
 * The start of the phone's day, for periods such as "Yesterday". Phones keep the app open for days, and
 * the React Compiler keeps what a component has read from the clock itself.
 */
export const useToday = (): Dayjs => dayjs(useSyncExternalStore(onReturn, midnight));
