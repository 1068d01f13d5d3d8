import type { Block } from './htmlBlocks';

/** What a row has at one place: a cell, the rest of one that began further up, or nothing. */
interface Place {
  tag: string;
  children: Block[];
  /** In per cent of the table's. */
  width: number;
  /** The next row has the rest of the cell. */
  reachesDown: boolean;
}

interface Table {
  /** What stands over the rows. */
  head: Block[];
  rows: Place[][];
  columns: number;
  /** How many letters it has to be wide for its texts to be read. */
  letters: number;
}

type Box = Extract<Block, { type: 'box' }>;

/** How many letters wide a column is. The widest fits a small phone whose texts are twice as large. */
const NARROWEST = 8.5;
const WIDEST = 13;
/** Those that the sides of a cell take. */
const SIDES = 2;

/** What must not be broken: words, but for those of scripts that write them without blanks. */
const WORDS = /[^\s\u0e00-\u109f\u1780-\u17ff\u2e80-\uffff]+/g;

const isBox = (block: Block, tags: RegExp): block is Box =>
  block.type === 'box' && tags.test(block.tag);
const isGroup = (block: Block) => isBox(block, /^t(head|body|foot)$/);
const isRow = (block: Block) => isBox(block, /^tr$/);
const isCell = (block: Block) => isBox(block, /^t[dh]$/);

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

/** How wide a column has to be for words to stay whole, and long texts not to become towers. */
function lettersOf(block: Block): number {
  if (block.type === 'picture') return 0;
  if (block.type === 'box') {
    const { tag, children } = block;
    return tag === 'table'
      ? SIDES + tableOf(children).letters
      : Math.max(0, ...children.map(lettersOf));
  }
  const text = block.spans.map((span) => span.text).join('');
  const words = (text.match(WORDS) ?? []).map((word) => word.length);
  return Math.min(WIDEST, SIDES + Math.max(2 * Math.sqrt(text.length), ...words));
}

/** The rows of a head or a body: no cell reaches out of them. */
function groupsOf(content: readonly Block[]): Block[][] {
  const groups: Block[][] = [[]];
  for (const block of content) {
    if (isGroup(block)) groups.push(...groupsOf(block.children), []);
    else groups.at(-1)!.push(block);
  }
  return groups;
}

/** A caption, and what stands in no cell by mistake. */
const headOf = (content: readonly Block[]): Block[] =>
  content.flatMap((block) => {
    const parts = block.type === 'box' ? block.children : [];
    if (isGroup(block)) return headOf(parts);
    return isRow(block) ? parts.filter((part) => !isCell(part)) : block;
  });

const isBlank = (block: Block): boolean =>
  block.type === 'text'
    ? block.spans.every(({ text }) => !text.trim())
    : block.type === 'box' && block.children.every(isBlank);

/** The cell at each place. It takes the first free columns of its row, and the same of rows below. */
function gridOf(group: readonly Block[]): Box[][] {
  const rows = group.filter(isRow);
  const grid: Box[][] = rows.map(() => []);
  rows.forEach((row, y) => {
    const line = grid[y]!;
    let x = 0;
    for (const cell of row.children.filter(isCell)) {
      const { columns, rows: height } = cell.span!;
      while (line[x]) x += 1;
      for (const end = x + columns; x < end && !line[x]; x += 1) {
        for (const reached of grid.slice(y, y + height)) reached[x] = cell;
      }
    }
  });
  return grid;
}

/** Sets a table's cells in rows that all have the same columns. */
export function tableOf(content: readonly Block[]): Table {
  const grid = groupsOf(content).flatMap(gridOf);
  // Spans may count columns that no cell begins with, and others only keep a distance: these are none.
  const begun = new Set(
    grid.flatMap((line) => line.filter((cell) => !isBlank(cell)).map((cell) => line.indexOf(cell))),
  );
  const columns = [...begun].sort((a, b) => a - b);
  const lines = grid.map((line) =>
    columns.map((x): Box => line[x] ?? { type: 'box', tag: 'td', children: [] }),
  );

  // A cell over several columns makes do with what these need.
  const widths = columns.map((_, x) =>
    Math.max(
      NARROWEST,
      ...lines.map((line) => {
        const cell = line[x]!;
        return cell === line[x - 1] || cell === line[x + 1] ? 0 : lettersOf(cell);
      }),
    ),
  );
  const letters = sum(widths);
  return {
    head: headOf(content),
    columns: columns.length,
    letters,
    rows: lines.map((line, y) =>
      [...new Set(line)].map((cell) => ({
        tag: cell.tag,
        children: lines[y - 1]?.includes(cell) ? [] : cell.children,
        width: (100 * sum(widths.filter((_, x) => line[x] === cell))) / letters,
        reachesDown: !!lines[y + 1]?.includes(cell),
      })),
    ),
  };
}
