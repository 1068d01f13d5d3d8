import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';

import { GoogleMark } from './marks';
import type { ProviderIdentity } from './registrationForm';

/** Whom another service vouches for. */
export const IdentityRow = ({ email, platform }: ProviderIdentity) => (
  <View className="mb-6 flex-row items-center gap-3 rounded-lg bg-background-50 p-3">
    <View className="size-8 items-center justify-center rounded-full bg-background-0">
      {platform === 'google' ? (
        <GoogleMark />
      ) : (
        <Icon name="apple" size={18} className="text-text-900" />
      )}
    </View>
    <Text numberOfLines={1} ellipsizeMode="middle" className="flex-1 text-sm text-text-900">
      {email}
    </Text>
  </View>
);
