import NetInfo from '@react-native-community/netinfo';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { DomainInitializer } from './gates';

test.each([
  [true, 'The app'],
  [null, 'The app'],
  [false, 'No network'],
])('with a network state of %s shows "%s"', async (isConnected, text) => {
  jest.mocked(NetInfo.fetch).mockResolvedValue({
    type: 'unknown',
    isConnected,
    isInternetReachable: null,
  } as Awaited<ReturnType<typeof NetInfo.fetch>>);
  render(
    <DomainInitializer>
      <Text>The app</Text>
    </DomainInitializer>,
  );
  expect(await screen.findByText(text)).toBeTruthy();
});
