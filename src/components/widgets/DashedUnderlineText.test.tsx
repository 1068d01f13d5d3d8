import { fireEvent, render, screen } from '@testing-library/react-native';
import { Line } from 'react-native-svg';

import { DashedUnderlineText } from './DashedUnderlineText';

const LINES = [
  { x: 0, y: 0, width: 100, height: 20 },
  { x: 0, y: 20, width: 60, height: 20 },
];

test.each([
  ['from where each line starts', '', [0, 0]],
  ['under the middle of centred lines', 'text-center', [50, 70]],
])('underlines %s', (_, className, starts) => {
  render(<DashedUnderlineText className={className}>Yield rate</DashedUnderlineText>);
  fireEvent(screen.getByText('Yield rate'), 'textLayout', { nativeEvent: { lines: LINES } });
  expect(screen.UNSAFE_queryAllByType(Line)).toEqual([]);

  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width: 200, height: 40 } } });
  const segments = screen.UNSAFE_getAllByType(Line).map(({ props }) => props);
  expect(segments.map(({ x1, x2, y1 }) => [x1, x2 - x1, y1])).toEqual([
    [starts[0], 100, 18],
    [starts[1], 60, 38],
  ]);
});
