import { Platform, Text } from 'react-native';

import { cn } from '@/components/ui/cn';
import { openOutside } from '@/platform/links';

import type { Align, Span } from './htmlBlocks';

export interface HtmlTextLook {
  fontSize: number;
  lineHeight: number;
}

const HEADING_SIZES = [24, 20, 18, 16, 14, 12];
const MONOSPACE = Platform.select({ ios: 'Menlo', default: 'monospace' });

interface HtmlTextProps {
  spans: readonly Span[];
  align?: Align;
  look: HtmlTextLook;
}

/** One run of text in its differing pieces. */
export function HtmlText({ spans, align, look }: HtmlTextProps) {
  const heading = spans[0]?.heading;
  const fontSize = (heading && HEADING_SIZES[heading - 1]) ?? look.fontSize;
  const lineHeight = heading ? Math.round(fontSize * 1.4) : look.lineHeight;
  return (
    <Text
      selectable
      role={heading ? 'heading' : undefined}
      className="text-text-900"
      style={{ fontSize, lineHeight, textAlign: align }}
    >
      {spans.map(({ text, bold, italic, emphasis, underline, code, href }, index) => (
        <Text
          key={index}
          {...(href && { role: 'link', onPress: () => void openOutside(href).catch(() => {}) })}
          className={cn(
            bold && 'font-bold',
            (italic || emphasis) && 'italic',
            emphasis && 'text-text-700',
            underline && 'underline',
            code && 'rounded bg-background-100 px-1 py-0.5 text-xs text-text-800',
            href && 'text-primary-600 underline',
          )}
          style={code && { fontFamily: MONOSPACE }}
        >
          {text}
        </Text>
      ))}
    </Text>
  );
}
