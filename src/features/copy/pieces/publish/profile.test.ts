import { findMissingProfile } from './profile';

test('a name of blanks is no name', () => {
  const messages = { name: 'no name', desc: 'no introduction', photo: 'no picture' };
  expect(
    findMissingProfile({ name: ' \u3000', desc: 'Gold at five.', photo: '' }, messages),
  ).toEqual({ name: 'no name', photo: 'no picture' });
});
