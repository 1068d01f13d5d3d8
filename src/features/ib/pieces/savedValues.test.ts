import { act, renderHook } from '@testing-library/react-native';

import { forgetMember } from '@/core/memberData';

import { createSavedValues, loadRecords } from './savedValues';

interface Item {
  id: number;
}

test('what was saved counts more than a list that was asked for before, and less than later ones', async () => {
  const useSavedValues = createSavedValues<Item, string>(({ id }) => id);
  const left = renderHook(useSavedValues);
  let answer = (_: Item[]) => {};
  const slow = loadRecords(() => new Promise<Item[]>((resolve) => (answer = resolve)));
  left.unmount();
  left.result.current.save({ id: 1 }, 'new');

  const { result } = renderHook(useSavedValues);
  answer([{ id: 1 }, { id: 2 }]);
  const later = await loadRecords(async () => [{ id: 1 }]);
  const shown = () => [...asked, ...later].map((one) => result.current.savedFor(one));
  const asked = await slow;
  expect(shown()).toEqual(['new', undefined, undefined]);
  act(forgetMember);
  expect(shown()).toEqual([undefined, undefined, undefined]);
});
