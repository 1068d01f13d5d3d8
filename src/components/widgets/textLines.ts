import { useState, type Ref } from 'react';
import type { Text, TextProps } from 'react-native';

export interface TextLine {
  x: number;
  y: number;
  width: number;
  height: number;
}

export type MeasuredTextProps = TextProps & { ref?: Ref<Text> };

/** The lines of a text as laid out, and the props that let the text be measured. */
export function useTextLines(): [readonly TextLine[], MeasuredTextProps] {
  const [lines, setLines] = useState<readonly TextLine[]>([]);
  return [lines, { onTextLayout: (event) => setLines(event.nativeEvent.lines) }];
}
