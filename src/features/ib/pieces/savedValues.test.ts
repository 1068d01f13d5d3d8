import { act, renderHook } from '@testing-library/react-native';

import { loadRecords, useSavedValues } from './savedValues';

test('what was saved counts more than a list that was asked for before, and less than later ones', async () => {
  const { result } = renderHook(() => useSavedValues<{ id: number }, string>(({ id }) => `${id}`));
  let answer = (_: { id: number }[]) => {};
  const slow = loadRecords(() => new Promise<{ id: number }[]>((resolve) => (answer = resolve)));
  act(() => result.current.save({ id: 1 }, 'new'));
  answer([{ id: 1 }, { id: 2 }]);
  const later = await loadRecords(async () => [{ id: 1 }]);
  const shown = [...(await slow), ...later].map((one) => result.current.savedFor(one));
  expect(shown).toEqual(['new', undefined, undefined]);
});
