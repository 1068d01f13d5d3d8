import { Text, View } from 'react-native';

/** Says in a word or two of what kind a publication is. */
export const TypeTag = ({ text }: { text: string }) => (
  <View className="rounded bg-primary-50 px-1.5 py-0.5">
    <Text numberOfLines={1} className="text-xs font-medium text-primary-600">
      {text}
    </Text>
  </View>
);

/** Stands in a title before its first word. */
export const LeadingTag = ({ text }: { text?: string }) =>
  !!text && (
    <>
      <TypeTag text={text} />
      {'  '}
    </>
  );

/** Courses and broadcasts name their types at length, or by a number such as the year. */
export const shortType = (type: string | number = ''): string => String(type).slice(0, 15);
