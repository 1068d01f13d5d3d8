import { render, screen } from '@testing-library/react-native';

import { startSandbox, type Sandbox } from '../sandbox/server';

jest.mock('@/platform/sounds', () => ({ createSoundPlayer: () => ({ play() {} }) }));

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

test('the phone app opens its gates and shows the market', async () => {
  // Read when the modules load, as in a build.
  process.env.EXPO_PUBLIC_APP_ENV = 'test';
  process.env.EXPO_PUBLIC_API_TEST = sandbox.url;
  const { App } = jest.requireActual<typeof import('./App')>('./App');
  render(<App />);
  expect(await screen.findByText('EURUSD', {}, { timeout: 20_000 })).toBeOnTheScreen();
  expect(screen.getByRole('tab', { name: 'Assets' })).toBeOnTheScreen();
});
