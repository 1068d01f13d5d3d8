import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';

import { openOutside } from '@/platform/links';

import { Html } from './Html';
import { parseHtml, type Block } from './htmlBlocks';

jest.mock('@/platform/links', () => ({ openOutside: jest.fn(async () => {}) }));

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
  ['x <a href="//y">y <img src="//p.png"></a> z', ['x |y^href', '(https://p.png)', 'z']],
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

test('links open outside, also from pictures, and those that lead nowhere are plain text', () => {
  const html = `<a href="https://a.example">Terms</a> <a href="javascript:x()">Run</a>
    <a href="#top">Top</a> <a href="https://b.example"><img src="b.png" alt="Offer"></a>`;
  jest.spyOn(Image, 'getSize').mockImplementation(() => {});
  render(<Html html={html} />);
  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  expect(jest.mocked(openOutside).mock.calls).toEqual([
    ['https://a.example'],
    ['https://b.example'],
  ]);
  screen.getByRole('link', { name: 'Offer' });
  screen.getByText('Run');
});
