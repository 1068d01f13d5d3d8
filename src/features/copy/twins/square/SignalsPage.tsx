import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TwinProduct } from '../product';

import { TwinSignalList } from './TwinSignalList';

/** The signals alone. */
export function SignalsPage({ product }: { product: TwinProduct }) {
  const { top } = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-background-0" style={{ paddingTop: top }}>
      <TwinSignalList product={product} />
    </View>
  );
}
