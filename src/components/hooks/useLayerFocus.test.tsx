import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, View } from 'react-native';

import { Overlay, OverlayHost } from '@/components/ui/Overlay';

const App = ({ open = [] as string[] }) => (
  <OverlayHost>
    {['Order', 'Result'].map((label) => (
      <Overlay key={label} isOpen={open.includes(label)} label={label}>
        {null}
      </Overlay>
    ))}
  </OverlayHost>
);

test('TalkBack goes into a layer once it is there, and back to what was pressed unless another has opened', () => {
  jest.useFakeTimers();
  // The views of tests cannot tell whether they are on the screen.
  Object.assign((View as unknown as { prototype: object }).prototype, { isConnected: true });
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockReturnValue();
  const focused = () =>
    focus.mock.calls.map(([view]) => (view as unknown as View).props['aria-label']);
  const press = (label: string) => {
    const target = { props: { 'aria-label': label }, isConnected: true };
    fireEvent(screen.root, 'clickCapture', { target });
    return target;
  };
  const passTime = (time = 1000) => act(() => jest.advanceTimersByTime(time));

  render(<App />);
  press('Buy');
  screen.rerender(<App open={['Order']} />);
  passTime(300);
  expect(focused()).toEqual([]);
  passTime();
  expect(focused()).toEqual(['Order']);

  const confirm = press('Confirm');
  screen.rerender(<App open={['Order', 'Result']} />);
  screen.rerender(<App open={['Result']} />);
  confirm.isConnected = false;
  passTime();
  expect(focused()).toEqual(['Order', 'Result']);

  screen.rerender(<App />);
  passTime();
  expect(focused()).toEqual(['Order', 'Result', 'Buy']);
});
