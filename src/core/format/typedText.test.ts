import { cutText, filterEmoji } from './typedText';

test.each([
  ['a face', 'Ann😀', 'Ann'],
  ['a keycap, but not its digit', '1️⃣', '1'],
  ['a flag', '🇩🇪', ''],
  ['a skin tone', '👍🏽', ''],
  ['a family', 'a👨‍👩‍👧b', 'ab'],
  ['neither stars, arrows nor rare characters', '⭐→𠮷 سارة', '⭐→𠮷 سارة'],
])('takes out %s', (_, typed, kept) => {
  expect(filterEmoji(typed)).toBe(kept);
});

test('cuts before a character that does not fit', () => {
  expect(cutText('ab𠮷c', 3)).toBe('ab');
  expect(cutText('ab𠮷c', 4)).toBe('ab𠮷');
});
