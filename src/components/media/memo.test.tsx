import { fireEvent, render, screen } from '@testing-library/react-native';

import '@/core/i18n';
import { OverlayHost } from '@/components/ui/Overlay';

import { hasMemoContent, parseMemo, splitHtmlMemoIntoSegments } from './memo';
import { MemoRemarkContent } from './MemoRemarkContent';

test.each([
  [null, 'empty', undefined],
  ['  ', 'empty', undefined],
  [12.5, 'plain', undefined],
  ['a < b, c > d', 'plain', undefined],
  ['paid</p>', 'plain', undefined],
  ['https://x/a.png, https://x/b.JPG?v=1.2', 'image', 'https://x/a.png, https://x/b.JPG?v=1.2'],
  ['https://x/a.png, receipt', 'plain', undefined],
  ['png', 'plain', undefined],
  ['<p>&nbsp;</p><img class="w" src = \'a.png\'>', 'image', 'a.png'],
  ['<img src=\\"a.png\\"> paid <IMG SRC="b.png"/>', 'html', 'a.png,b.png'],
  ['Paid <img src="a.png?v=2">', 'html', 'a.png?v=2'],
  ['<img src=a.png>', 'html', undefined],
  ['<img data-src="a.png"> paid', 'html', undefined],
])('the remark %j is %s', (memo, type, imageList) => {
  expect(parseMemo(memo)).toMatchObject({ type, ...(imageList && { imageList }) });
  expect(parseMemo(memo).imageList).toBe(imageList);
  expect(hasMemoContent(memo)).toBe(type !== 'empty');
});

test.each([
  ['<img src="a"> \n <img src="b">', [['a', 'b']]],
  ['<img src="a">and<img src="b"> end', [['a'], 'and', ['b'], 'end']],
  ['<img src="a"><br><img src="b">', [['a'], '<br>', ['b']]],
  ['<p>only</p>', ['<p>only</p>']],
  [' ', []],
])('%j is cut where text and pictures meet', (html, expected) => {
  const segments = splitHtmlMemoIntoSegments(html);
  expect(segments.map((part) => (part.type === 'html' ? part.content : part.urls))).toEqual(
    expected,
  );
});

test('a picture opens at its first place among all pictures of the remark', () => {
  const memo = '<img src="a.png"> then <img src="b.png"> and again <img src="b.png">';
  render(
    <OverlayHost>
      <MemoRemarkContent memo={memo} />
    </OverlayHost>,
  );
  screen.getByText('and again');
  const [, , last] = screen.getAllByRole('button', { name: /png/ });
  fireEvent.press(last!);
  screen.getByText('2 / 3');
});

test('a remark without content shows its placeholder', () => {
  render(<MemoRemarkContent memo="" />);
  screen.getByText('--');
});
