import { Text, View } from 'react-native';

/** A large amount with a word beside it that says what it is. */
export const TaggedAmount = ({ amount, tag }: { amount: string; tag: string }) => (
  <View className="shrink flex-row flex-wrap items-center gap-x-2 gap-y-1">
    <Text className="text-xl font-semibold text-text-950">{amount}</Text>
    <View className="rounded bg-background-100 px-1.5 py-0.5">
      <Text className="text-[10px] text-text-700">{tag}</Text>
    </View>
  </View>
);
