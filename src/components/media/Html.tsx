import { Text, View } from 'react-native';

import { parseHtml, type Block } from './htmlBlocks';
import { HtmlPicture } from './HtmlPicture';
import { HtmlText, type HtmlTextLook } from './HtmlText';

interface HtmlProps extends Partial<HtmlTextLook> {
  html: string;
  paragraphClassName?: string;
}

interface Look {
  text: HtmlTextLook;
  boxes: Record<string, string | undefined>;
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
  // Each cell and row draws the line after it.
  table: 'my-2 border-s border-t border-border-200',
  tr: 'flex-row border-b border-border-200',
  td: 'border-e border-border-200 p-2',
  th: 'border-e border-border-200 bg-background-50 p-2',
  hr: 'my-2 h-px bg-border-200',
};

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

    const { tag, children, marker, columns } = block;
    const content = <Blocks blocks={children} look={look} />;
    return marker === undefined ? (
      <View
        key={index}
        className={look.boxes[tag]}
        style={columns !== undefined && { flex: columns }}
      >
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
