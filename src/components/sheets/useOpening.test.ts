import { act, renderHook } from '@testing-library/react-native';

import { useOpening } from './useOpening';

test('a late close leaves the sheet that was opened since', async () => {
  const { result } = await renderHook(() => useOpening<string>());
  await act(() => result.current.open('first'));
  const { close } = result.current;
  await act(close);
  expect(result.current.isOpen).toBe(false);
  await act(() => result.current.open('second'));
  await act(close);
  expect(result.current).toMatchObject({ isOpen: true, subject: 'second' });
});
