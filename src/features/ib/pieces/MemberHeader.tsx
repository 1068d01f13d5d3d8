import { Text, View } from 'react-native';

import avatarDark from '@/assets/images/ibzone/customer_avater-dark.png';
import avatar from '@/assets/images/ibzone/customer_avater.png';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import type { MemberType } from '@/core/api/ibCustomersApi';
import type { Id } from '@/core/api/shapes';

import { MemberBadge } from './MemberBadge';

interface MemberHeaderProps {
  memberId: Id;
  nickname?: string;
  /** Shown instead of the nickname. */
  realname?: string;
  userType?: MemberType;
}

/** Says whom a page of the broker's is about. */
export const MemberHeader = ({ memberId, nickname, realname, userType }: MemberHeaderProps) => (
  <View className="flex-row items-center gap-3">
    <ThemeImage lightImage={avatar} darkImage={avatarDark} className="size-12" />
    <View className="min-w-0 flex-1 gap-1">
      <View className="flex-row flex-wrap items-center gap-1.5">
        <Text className="shrink text-base font-semibold text-text-900">
          {realname || nickname || '--'}
        </Text>
        <MemberBadge type={userType} />
      </View>
      <View className="flex-row items-center gap-2">
        <Text className="text-xs text-text-600">ID</Text>
        <View className="h-3 w-px bg-border-300" />
        <Text className="text-xs text-text-600">{memberId}</Text>
      </View>
    </View>
  </View>
);
