import { groupLines, groupNames } from './groupTexts';

test.each([
  ['A,B,C,D,E', 'A, B, C,\nD, E'],
  ['A,B,C', 'A, B, C'],
  ['A,B,C,D,E,F,G', 'A, B, C,\nD, E, F,\nG'],
  [undefined, ''],
])('the groups %j stand as %j', (text, lines) => expect(groupLines(text)).toBe(lines));

test('names are read once each, without the blanks around them', () => {
  expect(groupNames('A, B,,A')).toEqual(['A', 'B']);
});
