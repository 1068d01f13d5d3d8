/*
 * Draws one member of a level with two press areas: the upper one, with name and ID, calls
 * onPress, and the lower one calls onBelowPress. The lower one works only if there is someone
 * below.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { MemberLevelRecord } from '@/core/api/ibCustomersApi';

import { MemberBadge } from '../pieces/MemberBadge';

interface LevelMemberProps {
  member: MemberLevelRecord;
  /** Whose level is on screen. */
  isCurrent: boolean;
  onPress: () => void;
  /** Shows whom they have brought. */
  onBelowPress: () => void;
}

export function LevelMember({ member, isCurrent, onPress, onBelowPress }: LevelMemberProps) {
  const { t } = useTranslation('ibCustomer');
  // Undefined shows no count, 0 shows "(0)" and 5 shows "(5)"; only the last enables the row and
  // shows the arrow. The arrow tests !!below because a bare 0 in front of && would itself be
  // rendered, and React Native does not allow that outside a Text.
  const below = member.sub_member_nums;
  return (
    <View className="mb-3 rounded-lg bg-background-0">
      <Pressable role="button" onPress={onPress} className="gap-1.5 p-4 active:opacity-70">
        <View className="flex-row flex-wrap items-center gap-1.5">
          <Text className="shrink text-sm font-semibold text-text-900">
            L{member.level}-{member.username}
          </Text>
          <MemberBadge type={member.userType} />
          {isCurrent && <StatusBadge tone="neutral" text={t('badge.currentCustomer')} />}
        </View>
        <Text className="text-xs text-text-600">ID | {member.member_id}</Text>
      </Pressable>
      <Pressable
        role="button"
        disabled={!below}
        onPress={onBelowPress}
        className="min-h-11 flex-row items-center justify-between border-t border-border-100 px-4 active:opacity-70"
      >
        <Text className="shrink text-xs text-text-700">
          {t('other.title')}
          {below !== undefined && `(${below})`}
        </Text>
        {!!below && (
          <Icon name="Arrow-Right" size={16} className="text-text-500 rtl:-scale-x-100" />
        )}
      </Pressable>
    </View>
  );
}
