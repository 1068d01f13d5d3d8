import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SmartSignalList } from './SmartSignalList';

/** The signals alone. */
export default function MorePage() {
  const { top } = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-background-0" style={{ paddingTop: top }}>
      <SmartSignalList />
    </View>
  );
}
