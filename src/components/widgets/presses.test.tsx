/*
 * Checks which presses get through the buttons that limit them, and what the copy button does on
 * success, on failure and without a text. The throttled buttons share `pressAt`, which replays
 * presses on a fake clock. The clipboard is mocked, so each copy test decides how the write ends.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { iconMap } from '@/components/theme/iconMap';
import '@/core/i18n';
import { writeClipboard } from '@/platform/clipboard';

import { Copy } from './Copy';
import { DebounceButton } from './DebounceButton';
import { Touchable } from './Touchable';

// The bare mock returns undefined, which the copy button takes as a successful write. Failures are
// set up for one call at a time.
jest.mock('@/platform/clipboard', () => ({ writeClipboard: jest.fn() }));
const writing = jest.mocked(writeClipboard);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Presses at the given times and tells which of them came through. */
function pressAt(times: number[], onPress: jest.Mock) {
  let now = 0;
  // `times` must ascend, since the clock only moves forward by the gap to the previous press. A
  // press came through if it raised the number of calls.
  return times.filter((time) => {
    act(() => jest.advanceTimersByTime(time - now));
    now = time;
    const before = onPress.mock.calls.length;
    fireEvent.press(screen.getByText('Pay'));
    return onPress.mock.calls.length > before;
  });
}

// By default the press at 200 is dropped and 350 passes, while 500 comes only 150 after that one.
// With a delay of 500, a press exactly 500 later passes.
test.each([
  ['by default', {}, [0, 350]],
  ['with a longer delay', { debounceDelay: 500 }, [0, 500]],
  ['without debounce', { enableDebounce: false }, [0, 200, 350, 500]],
  ['while loading', { loading: true }, []],
  ['when disabled', { disabled: true }, []],
])('DebounceButton %s', (_, props, expected) => {
  const onPress = jest.fn();
  render(<DebounceButton text="Pay" onPress={onPress} {...props} />);
  expect(pressAt([0, 200, 350, 500], onPress)).toEqual(expected);
});

test('Touchable counts its delay from the last press that it accepted', () => {
  const onPress = jest.fn();
  render(
    <Touchable onPress={onPress}>
      <Text>Pay</Text>
    </Touchable>,
  );
  // The press at 600 is 250 after the accepted one at 350 and is dropped. It does not restart the
  // delay, so 650, exactly 300 after 350, passes.
  expect(pressAt([0, 200, 350, 600, 650], onPress)).toEqual([0, 350, 650]);
});

describe('Copy', () => {
  const [onCopy, onError] = [jest.fn(), jest.fn()];
  const press = async (value: string) => {
    render(<Copy value={value} onCopy={onCopy} onError={onError} />);
    // Awaiting the act lets the clipboard promise settle, so the callbacks have run when the test
    // looks at them.
    await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Copy' })));
  };

  beforeEach(() => jest.clearAllMocks());

  test('shows for a second that the text was copied', async () => {
    await press('A-17');
    expect([writing.mock.calls, onCopy.mock.calls]).toEqual([[['A-17']], [['A-17']]]);
    screen.getByText(iconMap.Double, { includeHiddenElements: true });
    act(() => jest.advanceTimersByTime(1000));
    screen.getByText(iconMap.copy, { includeHiddenElements: true });
  });

  // A rejection without an error still has to give `onError` a message, here the default one.
  test.each([
    [new Error('denied'), 'denied'],
    [undefined, '复制失败'],
  ])('reports the failure %s', async (failure, message) => {
    writing.mockRejectedValueOnce(failure);
    await press('A-17');
    expect([onCopy.mock.calls, onError.mock.calls]).toEqual([[], [[message]]]);
  });

  test('does nothing without a text', async () => {
    await press('');
    expect([writing, onCopy, onError].flatMap((mock) => mock.mock.calls)).toEqual([]);
  });
});
