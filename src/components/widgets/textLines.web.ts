import { useLayoutEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';

import type { MeasuredTextProps, TextLine } from './textLines';

/**
 * The element's lines, as high as their line height. The boxes in the DOM are only as high as
 * the letters, and a line of several pieces has several.
 */
function measure(element: HTMLElement): TextLine[] {
  const range = document.createRange();
  range.selectNodeContents(element);
  const origin = element.getBoundingClientRect();
  const lineHeight = parseFloat(getComputedStyle(element).lineHeight);
  const lines: TextLine[] = [];
  for (const box of range.getClientRects()) {
    const height = lineHeight || box.height;
    const x = box.left - origin.left;
    const y = box.top - origin.top + (box.height - height) / 2;
    const line = lines.at(-1);
    if (line && Math.abs(line.y - y) < height / 2) line.width = x + box.width - line.x;
    else lines.push({ x, y, width: box.width, height });
  }
  return lines;
}

export function useTextLines(): [readonly TextLine[], MeasuredTextProps] {
  const ref = useRef<Text>(null);
  const [lines, setLines] = useState<readonly TextLine[]>([]);

  const update = () => {
    const next = measure(ref.current as unknown as HTMLElement);
    setLines((old) => (JSON.stringify(old) === JSON.stringify(next) ? old : next));
  };
  // A new text may leave the element's size as it was, which no layout event reports.
  useLayoutEffect(update);

  return [lines, { ref, onLayout: update }];
}
