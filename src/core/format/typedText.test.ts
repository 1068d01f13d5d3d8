import { acceptName, cutText, filterEmoji } from './typedText';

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

test.each([
  ["Zoë (Ann-Marie) O'Neil Jr.", "Zoë (Ann-Marie) O'Neil Jr."],
  ['O’Neil', 'O’Neil'],
  ['van ‘t Hof', 'van ‘t Hof'],
  ['李\u3000小龍', '李\u3000小龍'],
  ['迪丽热巴·迪力木拉提', '迪丽热巴·迪力木拉提'],
  ['ジョン・スミス', 'ジョン・スミス'],
  ['محمد', 'محمد'],
  ['حسین\u200Cزاده', 'حسین\u200Cزاده'],
  ['e\u0301\uFE0F', 'e\u0301'],
  ['', ''],
  ['Ann2', 'before'],
  ['Ann_', 'before'],
  ['Ann 🙂', 'before'],
])('the field for a name takes %j as %j', (typed, kept) => {
  expect(acceptName(typed, 'before')).toBe(kept);
});

test('cuts before a character that does not fit', () => {
  expect(cutText('ab𠮷c', 3)).toBe('ab');
  expect(cutText('ab𠮷c', 4)).toBe('ab𠮷');
});
