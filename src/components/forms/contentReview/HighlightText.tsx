import { Text } from 'react-native';

interface HighlightTextProps {
  text: string;
  /** Marked wherever they occur, in capitals or not. */
  words: readonly string[];
}

const escape = (word: string) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

export function HighlightText({ text, words }: HighlightTextProps) {
  const marked = words.filter(Boolean).map(escape).join('|');
  // With a group in the pattern, every second piece is one of the words.
  const pieces = marked ? text.split(new RegExp(`(${marked})`, 'gi')) : [text];
  return (
    <Text className="text-sm leading-5 text-text-900">
      {pieces.map((piece, index) =>
        index % 2 === 1 ? (
          <Text key={index} className="text-error-500">
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  );
}
