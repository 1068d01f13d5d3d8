import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Dimensions, Image, ScrollView, type ViewStyle } from 'react-native';

import { openOutside } from '@/platform/links';

import { Html } from './Html';
import { parseHtml, type Block } from './htmlBlocks';
import { tableOf } from './htmlTable';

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
          Object.entries(marks)
            .map(([mark, value]) => (value ? `^${mark}` : ''))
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
  [
    '<b style="font-weight:normal">a <span style="font-weight: 700">b</span> <i>c</i></b>',
    ['a |b^bold| |c^emphasis'],
  ],
  ['<b style="mso-bidi-font-weight: normal">a</b>', ['a^bold']],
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

const row = (...cells: string[]) => `<tr>${cells.join('')}</tr>`;
const cells = (...texts: string[]) => texts.map((text) => `<td>${text}</td>`).join('');

test.each([
  [
    'cells that reach down and aside',
    row('<td rowspan="2">Date</td><td colspan="2">Hours</td><td rowspan="2">Note</td>') +
      row(cells('Opens', 'Closes')) +
      row('<td rowspan="2">24th</td>', cells('1:00', '2:00', '-')) +
      row('<td colspan="3">Closed</td>'),
    ['Date|Hours|Hours|Note', '|Opens|Closes|', '24th|1:00|2:00|-', '|Closed|Closed|Closed'],
  ],
  [
    'spans that count rows and columns which do not exist',
    `<thead>${row('<td rowspan="9">A</td>', cells('B', 'C'))}</thead>` +
      row('<td colspan="1000">all</td>') +
      row('<td rowspan="0">D</td>', cells('E')) +
      row('<td colspan="-1" rowspan="x">F</td>', cells('G')),
    ['A|B|C', 'all|all|all', 'D|E|', '|F|G'],
  ],
  [
    'neither the blank columns nor the hidden row of a spreadsheet',
    row('<td colspan="5">Fees</td>') +
      row('<td></td>', cells('In', '&nbsp;', 'Out', '')) +
      row('<td></td>', cells('0', '', '1', '')) +
      '<tr height="0" style="display:none"><td></td></tr>',
    ['Fees|Fees|Fees', '|In|Out', '|0|1'],
  ],
  [
    'no column for what a merged cell hides, but the texts that its page would unfold',
    row('<td colspan="2">Fees</td>', '<td style="display:none">old</td>') +
      row(cells('In', '<div style="display: none">None</div>')),
    ['Fees|Fees', 'In|div,None'],
  ],
])('a table has %s', (_, html, expected) => {
  const [table] = parseHtml(`<table>${html}</table>`) as [Extract<Block, { type: 'box' }>];
  const { rows, columns } = tableOf(table.children);
  const drawn = rows.map((places) =>
    places.flatMap(({ children, width }) =>
      Array<unknown>(Math.round((width * columns) / 100)).fill(brief(children)[0]),
    ),
  );
  expect(drawn.map((texts) => texts.join('|'))).toEqual(expected);
});

test('what stands in a table outside of its cells stays', () => {
  render(<Html html="<table><caption>Fees</caption><tbody><td>No row</td></tbody></table>" />);
  screen.getByText('Fees');
  screen.getByText('No row');
});

test('from three columns on a table is pushed sideways, with room for what its cells say', () => {
  const { fontScale } = Dimensions.get('window');
  const pushedWidth = (...texts: string[]) => {
    render(<Html html={`<table>${row(cells(...texts))}</table>`} />);
    const [scroll] = screen.UNSAFE_queryAllByType(ScrollView);
    const table = scroll?.props.children as ReactElement<{ style: ViewStyle }> | undefined;
    return table && Number(table.props.style.width) / fontScale;
  };
  const figures = Array<string>(4).fill('100,000');
  const sentence = 'The position is closed at the next price. '.repeat(9);
  expect(pushedWidth('Deposit', sentence)).toBeUndefined();

  const least = pushedWidth(...figures, '1')!;
  expect(least).toBeGreaterThanOrEqual(5 * 76);
  expect(pushedWidth(...figures, '2026/12/25')).toBeGreaterThan(least + 10);
  expect(pushedWidth(...figures, sentence)).toBeLessThan(least + 100);
});
