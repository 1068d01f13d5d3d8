import { renderHook } from '@testing-library/react-native';

import { useThrottle } from './useThrottle';

afterEach(() => jest.useRealTimers());

test('passes the first press and one per interval, also after the clock was set back', () => {
  jest.useFakeTimers();
  const pressed = jest.fn();
  const { result, rerender } = renderHook(() => useThrottle((at: number) => pressed(at)));
  for (const at of [0, 400, 999, 1000, 1500, -60_000]) {
    jest.setSystemTime(at);
    result.current(at);
    rerender({});
  }
  expect(pressed.mock.calls).toEqual([[0], [1000], [-60_000]]);
});
