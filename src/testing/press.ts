import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

/** Presses a button once it can be: many rest for a moment after each press. */
export async function press(name: string | RegExp, index = 0): Promise<void> {
  const button = () => screen.getAllByRole('button', { name })[index];
  await waitFor(() => expect(button()).toBeEnabled());
  fireEvent.press(button()!);
}

/** Presses the phone's back key. */
export const pressBack = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
