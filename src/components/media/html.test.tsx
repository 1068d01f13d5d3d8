import { fireEvent, render, screen } from '@testing-library/react-native';

import { openOutside } from '@/platform/links';

import { Html } from './Html';
import { parseHtml, type Block } from './htmlBlocks';

jest.mock('@/platform/links', () => ({ openOutside: jest.fn() }));

/** The blocks in short: boxes as [tag, …], texts with their marks, pictures by address. */
const brief = (blocks: Block[]): unknown[] =>
  blocks.map((block) => {
    if (block.type === 'picture') return `(${block.src})`;
    if (block.type === 'box') return [block.marker ?? block.tag, ...brief(block.children)];
    return block.spans
      .map(
        ({ text, ...marks }) =>
          text +
          Object.keys(marks)
            .map((mark) => `^${mark}`)
            .join(''),
      )
      .join('|');
  });

test.each([
  [
    '<p>One  \n two</p>\n\n<p> three </p>',
    [
      ['p', 'One two'],
      ['p', 'three'],
    ],
  ],
  ['a <b>b <i>c</i></b> d', ['a |b ^bold|c^bold^emphasis| d']],
  ['a<br> b<br>', ['a|\n|b|']],
  [
    '<p><br></p><p>&nbsp;</p>',
    [
      ['p', ' '],
      ['p', '\u00a0'],
    ],
  ],
  ['a &lt;b&gt; &amp; c', ['a <b> & c']],
  [
    '<ul><li>x</li></ul><ol start="3"><li>y</li><li><p>z</p></li></ol>',
    [
      ['ul', ['•', 'x']],
      ['ol', ['3.', 'y'], ['4.', ['p', 'z']]],
    ],
  ],
  ['x <a href="/y">y <img src="p.png"></a> z', ['x |y^href', '(p.png)', 'z']],
  ['<pre>a\n  b</pre>', [['pre', 'a\n  b^code']]],
  ['<h2>a</h2><script>b()</script><style>c</style>', [['h2', 'a^heading^bold']]],
])('%j', (html, expected) => {
  expect(brief(parseHtml(html))).toEqual(expected);
});

test('a text takes the alignment of the nearest box that sets one', () => {
  const html = '<div style="color: red; text-align: center"><p>a</p><p align="right">b</p></div>';
  expect(JSON.stringify(parseHtml(html)).match(/"align":"\w+"/g)).toEqual([
    '"align":"center"',
    '"align":"right"',
  ]);
});

test('links open outside, and those that would run code do nothing', () => {
  render(<Html html='<a href="https://example.com">Terms</a> <a href="javascript:x()">Run</a>' />);
  fireEvent.press(screen.getByText('Terms'));
  fireEvent.press(screen.getByText('Run'));
  expect(jest.mocked(openOutside).mock.calls).toEqual([['https://example.com']]);
});
