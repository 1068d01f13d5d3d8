import { act } from '@testing-library/react-native';
import { AppState } from 'react-native';

/** Lets what is rendered from now on hear that the member turns to another app and comes back. */
export function watchReturns(): () => Promise<void> {
  const { mock } = jest.spyOn(AppState, 'addEventListener').mockClear();
  return () =>
    act(async () => {
      for (const state of ['background', 'active'] as const) {
        mock.calls.forEach(([, hear]) => hear(state));
      }
    });
}
