import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';

/** A notice that the member should read before they go on. */
export const InfoMessage = ({ message }: { message: string }) => (
  <View className="flex-row items-start gap-2.5 rounded-lg bg-background-warning p-3">
    <Icon name="kyc_none" size={20} className="text-warning-500" />
    <Text className="flex-1 text-sm text-text-700">{message}</Text>
  </View>
);
