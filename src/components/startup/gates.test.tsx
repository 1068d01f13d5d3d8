import NetInfo from '@react-native-community/netinfo';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { DomainInitializer } from './gates';

test.each([
  ['wifi', true, 'The app'],
  ['unknown', false, 'The app'],
  ['none', false, 'No network'],
])('on a network of type %s, connected: %s, shows "%s"', async (type, isConnected, text) => {
  jest.mocked(NetInfo.fetch).mockResolvedValue({
    type,
    isConnected,
    isInternetReachable: isConnected,
  } as Awaited<ReturnType<typeof NetInfo.fetch>>);
  render(
    <DomainInitializer>
      <Text>The app</Text>
    </DomainInitializer>,
  );
  expect(await screen.findByText(text)).toBeTruthy();
});
