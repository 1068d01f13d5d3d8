import { Text } from 'react-native';

/** The message of a dialog, with the part between its `<highlight>` marks in a colour of its own. */
export function Highlighted({ text }: { text: string }) {
  const [before, highlight, after] = text.split(/<\/?highlight>/);
  return (
    <Text className="text-center text-sm text-text-900">
      {before}
      <Text className="text-warning-500">{highlight}</Text>
      {after}
    </Text>
  );
}
