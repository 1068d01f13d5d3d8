import { parseDocument } from 'htmlparser2';

type Node = ReturnType<typeof parseDocument>['children'][number];

/** How a piece of text differs from plain text. */
export interface Marks {
  bold?: boolean;
  italic?: boolean;
  /** Italic for stress, which is paler. */
  emphasis?: boolean;
  underline?: boolean;
  code?: boolean;
  /** 1 to 6. */
  heading?: number;
  /** The whole address of a link, which the system can open. */
  href?: string;
}

export interface Span extends Marks {
  text: string;
}

export type Align = 'left' | 'center' | 'right' | 'justify';

/** How many columns and rows a cell takes. */
export interface CellSpan {
  columns: number;
  rows: number;
}

export type Block =
  | { type: 'text'; spans: Span[]; align?: Align }
  | { type: 'picture'; src: string; alt?: string; href?: string }
  | { type: 'box'; tag: string; children: Block[]; marker?: string; span?: CellSpan };

const BOXES = new Set(
  (
    'address article aside blockquote center dd div dl dt figcaption figure footer h1 h2 h3 h4 h5 h6 ' +
    'header hr li main nav ol p pre section table tbody td tfoot th thead tr ul'
  ).split(' '),
);
const LEFT_OUT = new Set('head iframe noscript object script style svg template title'.split(' '));

const MARKS: Record<string, Marks | undefined> = {
  b: { bold: true },
  strong: { bold: true },
  th: { bold: true },
  i: { emphasis: true },
  em: { emphasis: true },
  u: { underline: true },
  code: { code: true },
  pre: { code: true },
  blockquote: { italic: true },
};

/** Pages may leave out the scheme that they were loaded by. */
const wholeAddress = (address = ''): string => address.trim().replace(/^\/\//, 'https://');

/** A link to a place in its page, or one that runs code, leads nowhere from here: it is plain text. */
function linkOf(href?: string): string | undefined {
  const address = wholeAddress(href);
  return /^(https?:|mailto:|tel:)/i.test(address) ? address : undefined;
}

function marksOf(tag: string, { href, style = '' }: Record<string, string>): Marks {
  const heading = /^h([1-6])$/.exec(tag)?.[1];
  // Word sets "mso-bidi-font-weight" on what is bold, which is about other scripts.
  const weight = /(?:^|[\s;])font-weight:\s*(normal|lighter|bold|\d+)/i
    .exec(style)?.[1]
    ?.toLowerCase();
  return {
    ...MARKS[tag],
    ...(tag === 'a' && { href: linkOf(href) }),
    ...(heading && { heading: Number(heading), bold: true }),
    // Word processors wrap whole texts in a "b" that is none.
    ...(weight && { bold: weight === 'bold' || Number(weight) >= 600 }),
  };
}

/**
 * What spreadsheets and word processors hide. Texts that a page has folded up are shown: nothing here
 * unfolds them.
 */
const isHidden = ({ name, attribs: { style = '' } }: Extract<Node, { attribs: unknown }>) =>
  /(?:^|[\s;])display:\s*none/i.test(style) && (/^t[rdh]$/.test(name) || /mso-hide/i.test(style));

function alignOf(tag: string, { align, style = '' }: Record<string, string>): Align | undefined {
  const named = /text-align:\s*(\w+)/i.exec(style)?.[1] ?? align ?? (tag === 'center' ? tag : '');
  return /^(left|center|right|justify)$/.test(named) ? (named as Align) : undefined;
}

interface Context extends Marks {
  align?: Align;
}

/** Gathers the texts between two boxes or pictures into one block. */
class Builder {
  readonly blocks: Block[] = [];
  private spans: Span[] = [];
  private align?: Align;

  text(data: string, { align, ...marks }: Context) {
    const last = this.spans.at(-1)?.text ?? '\n';
    const text = marks.code ? data : data.replace(/[ \t\r\n\f]+/g, ' ');
    const shown = /[ \n]$/.test(last) && !marks.code ? text.replace(/^ /, '') : text;
    if (!shown) return;
    this.align = align;
    this.spans.push({ ...marks, text: shown });
  }

  lineBreak() {
    this.spans.push({ text: '\n' });
  }

  add(block: Block) {
    this.endText();
    this.blocks.push(block);
  }

  endText() {
    const { spans, align } = this;
    this.spans = [];
    // A last line break ends its line and begins none; alone it is an empty line.
    const last = spans.at(-1);
    if (!last) return;
    last.text = spans.length > 1 || last.text !== '\n' ? last.text.replace(/[ \n]$/, '') : ' ';
    this.blocks.push({ type: 'text', spans, ...(align && { align }) });
  }
}

function visit(nodes: readonly Node[], context: Context, builder: Builder) {
  for (const node of nodes) {
    if (node.type === 'text') builder.text(node.data, context);
    if (!('attribs' in node) || LEFT_OUT.has(node.name) || isHidden(node)) continue;

    const { name: tag, attribs, children } = node;
    const inner = { ...context, ...marksOf(tag, attribs) };
    if (tag === 'br') builder.lineBreak();
    else if (tag === 'img') {
      const { src, alt } = attribs;
      if (src) builder.add({ type: 'picture', src: wholeAddress(src), alt, href: context.href });
    } else if (BOXES.has(tag)) {
      const align = alignOf(tag, attribs) ?? context.align;
      builder.add(boxOf(tag, attribs, blocksOf(children, { ...inner, align })));
    } else visit(children, inner, builder);
  }
}

const spanOf = (span?: string) => Math.max(1, Number(span) || 1);

function boxOf(tag: string, attribs: Record<string, string>, children: Block[]): Block {
  const { colspan, rowspan, start } = attribs;
  if (tag === 'td' || tag === 'th') {
    const span = {
      // No table has more, and each is walked through.
      columns: Math.min(spanOf(colspan), 100),
      // Zero stands for all that follow.
      rows: rowspan === '0' ? Infinity : spanOf(rowspan),
    };
    return { type: 'box', tag, children, span };
  }
  if (tag !== 'ol' && tag !== 'ul') return { type: 'box', tag, children };
  let number = Number(start) || 1;
  const items = children.map((item) =>
    item.type === 'box' && item.tag === 'li'
      ? { ...item, marker: tag === 'ul' ? '•' : `${number++}.` }
      : item,
  );
  return { type: 'box', tag, children: items };
}

function blocksOf(nodes: readonly Node[], context: Context): Block[] {
  const builder = new Builder();
  visit(nodes, context, builder);
  builder.endText();
  return builder.blocks;
}

/** What HTML from the server shows, without anything that could run or load. */
export const parseHtml = (html: string): Block[] => blocksOf(parseDocument(html).children, {});
