import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TwinSignalList } from '../twins/square/TwinSignalList';
import { STANDARD_COPY } from '../twins/standard';

/** The signals alone. */
export default function OriginPlatformMorePage() {
  const { top } = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-background-0" style={{ paddingTop: top }}>
      <TwinSignalList product={STANDARD_COPY} />
    </View>
  );
}
