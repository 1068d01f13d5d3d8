import { ScrollView, Text, useWindowDimensions, View } from 'react-native';

import { cn } from '@/components/ui/cn';

import { parseHtml, type Block } from './htmlBlocks';
import { HtmlPicture } from './HtmlPicture';
import { tableOf } from './htmlTable';
import { HtmlText, type HtmlTextLook } from './HtmlText';

interface HtmlProps extends Partial<HtmlTextLook> {
  html: string;
  paragraphClassName?: string;
}

interface Look {
  text: HtmlTextLook;
  boxes: Record<string, string | undefined>;
  /** Stands in a table that can be pushed sideways, and needs no scrolling of its own. */
  isPushed?: boolean;
}

const BOXES: Look['boxes'] = {
  h1: 'my-4',
  h2: 'my-3',
  h3: 'my-2.5',
  h4: 'my-2',
  h5: 'my-1.5',
  h6: 'my-1',
  ul: 'mb-2',
  ol: 'mb-2',
  blockquote: 'my-2 border-s-4 border-primary-500 bg-background-100 ps-4',
  pre: 'my-2 rounded-lg bg-background-100 p-3',
  hr: 'my-2 h-px bg-border-200',
};

/** How wide a letter is for its height, bold and capital ones among them. */
const LETTER = 0.65;

/** Draws HTML from the server with the app's own components: nothing of it runs. */
export function Html({
  html,
  fontSize = 14,
  lineHeight = 20,
  paragraphClassName = 'mb-2',
}: HtmlProps) {
  const look = { text: { fontSize, lineHeight }, boxes: { ...BOXES, p: paragraphClassName } };
  return <Blocks blocks={parseHtml(html)} look={look} />;
}

function Blocks({ blocks, look }: { blocks: readonly Block[]; look: Look }) {
  return blocks.map((block, index) => {
    if (block.type === 'picture') return <HtmlPicture key={index} {...block} />;
    if (block.type === 'text') return <HtmlText key={index} {...block} look={look.text} />;

    const { tag, children, marker } = block;
    if (tag === 'table') return <HtmlTable key={index} content={children} look={look} />;
    const content = <Blocks blocks={children} look={look} />;
    return marker === undefined ? (
      <View key={index} className={look.boxes[tag]}>
        {content}
      </View>
    ) : (
      <View key={index} className="mb-1 flex-row">
        <Text className="min-w-5 pe-1 text-text-900" style={look.text}>
          {marker}
        </Text>
        <View className="flex-1">{content}</View>
      </View>
    );
  });
}

/** A table fills the page. From three columns on it may be wider, and can be pushed sideways. */
function HtmlTable({ content, look }: { content: readonly Block[]; look: Look }) {
  const { fontScale } = useWindowDimensions();
  const { head, rows, columns, letters } = tableOf(content);
  const isPushed = columns > 2 && !look.isPushed;
  const inner = { ...look, isPushed: isPushed || look.isPushed };
  const letter = LETTER * look.text.fontSize * fontScale;
  const table = (
    // Each cell draws the lines after it.
    <View
      className="my-2 border-s border-t border-border-200"
      // By a least width alone, a sentence would become one line.
      style={isPushed && { width: letters * letter, flexGrow: 1 }}
    >
      {rows.map((places, row) => (
        <View key={row} className="flex-row">
          {places.map(({ tag, children, width, reachesDown }, index) => (
            <View
              key={index}
              className={cn(
                'border-e border-b border-border-200 p-2',
                reachesDown && 'border-b-0',
                tag === 'th' && 'bg-background-50',
              )}
              style={{ width: `${width}%` }}
            >
              <Blocks blocks={children} look={inner} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
  return (
    <>
      <Blocks blocks={head} look={look} />
      {isPushed ? (
        <ScrollView
          horizontal
          alwaysBounceHorizontal={false}
          // On iPhones a press on the status bar is for the page, and leads nowhere if two ask for it.
          scrollsToTop={false}
          keyboardShouldPersistTaps="handled"
          // Browsers let no class change this.
          style={{ flexGrow: 0 }}
          contentContainerClassName="grow"
        >
          {table}
        </ScrollView>
      ) : (
        table
      )}
    </>
  );
}
