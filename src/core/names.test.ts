import { formatFullName } from './names';

test.each([
  [' Ann ', 'Lee', 'Ann Lee'],
  ['محمد', 'علي', 'محمد علي'],
  ['伟', '王', '伟王'],
  ['はな', 'Lee', 'はなLee'],
  ['민준', '김', '민준김'],
  ['  ', 'Lee', 'Lee'],
  ['Ann', null, 'Ann'],
  [undefined, null, ''],
])('%j and %j make %j', (first, last, name) => {
  expect(formatFullName(first, last)).toBe(name);
});
