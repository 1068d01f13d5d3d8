import { Dimensions } from 'react-native';

import { isLandscape } from './orientation';

test.each([
  ['a phone', 393, 852, false],
  ['a phone held sideways', 852, 393, true],
  ['one with a small display', 1200, 540, true],
  ['an unfolded phone', 841, 673, false],
  ['a tablet held sideways', 1133, 744, false],
])('whether %s has room for the chart alone', (_, width, height, expected) => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 1, fontScale: 1 });
  expect(isLandscape()).toBe(expected);
});
