import { View } from 'react-native';

import { Spinner } from '@/components/ui/Spinner';

export function Loading() {
  return (
    <View className="flex-1 items-center justify-center">
      <Spinner />
    </View>
  );
}
