import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Divider } from '@/components/ui/Divider';
import { AvatarImage } from '@/components/widgets/AvatarImage';

interface FollowersProps {
  /** The publisher. */
  avatar?: string;
  nickname?: string;
  count: string | number;
}

/** Who publishes a signal, and how many follow it. */
export const Followers = ({ avatar, nickname, count }: FollowersProps) => (
  <View className="flex-row items-center gap-1.5">
    <AvatarImage uri={avatar} width={16} height={16} />
    <Text numberOfLines={1} className="max-w-20 shrink text-xs text-text-700">
      {nickname}
    </Text>
    <Divider orientation="vertical" className="h-3" />
    <Icon name="gd_user" size={12} className="text-text-700" />
    <Text className="text-xs text-text-700">{count}</Text>
  </View>
);
