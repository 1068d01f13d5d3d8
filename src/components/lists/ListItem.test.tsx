import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { iconMap } from '@/components/theme/iconMap';
import { Copy } from '@/components/widgets/Copy';
import '@/core/i18n';
import { readScreen } from '@/testing/screenReader';

import { InfoList } from './InfoList';
import { ListItem } from './ListItem';

const arrow = () => screen.queryByText(iconMap['Arrow-Right'], { includeHiddenElements: true });

test('a row reacts only when it leads somewhere and is enabled, and else leaves its button within reach', () => {
  const onPress = jest.fn();
  const { rerender } = render(<ListItem leftText="Wallet" onPress={onPress} disabled />);
  fireEvent.press(screen.getByText('Wallet'));
  expect(onPress).not.toHaveBeenCalled();
  rerender(<ListItem leftText="Wallet" onPress={onPress} />);
  fireEvent.press(screen.getByText('Wallet'));
  expect(onPress).toHaveBeenCalledTimes(1);
  rerender(<ListItem leftText="User ID" rightText="42" rightSlot={<Copy value="42" />} />);
  expect(readScreen()).toEqual(['User ID', '42', 'Copy, Button']);
});

test('the end of a row is its slot, else its arrow, else nothing', () => {
  const { rerender } = render(<ListItem rightSlot={<Text>On</Text>} />);
  screen.getByText('On');
  expect(arrow()).toBeNull();
  rerender(<ListItem />);
  expect(arrow()).not.toBeNull();
  rerender(<ListItem useRightIcon={false} />);
  expect(arrow()).toBeNull();
  rerender(<ListItem rightIcon="" footer={() => <Text>Own line</Text>} />);
  expect(arrow()).toBeNull();
  screen.getByText('Own line');
});

test('an information row shows 0 and draws an element unchanged', () => {
  render(
    <InfoList
      data={[
        { title: 'Fee', value: 0 },
        { title: 'State', value: <Text>Active</Text> },
      ]}
    />,
  );
  screen.getByText('0');
  screen.getByText('Active');
});
