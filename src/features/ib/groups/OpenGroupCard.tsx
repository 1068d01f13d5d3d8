/*
 * Shows one member with their details and a badge for each of their groups. The groups come in as
 * names beside the member, so the caller can pass newer ones than the member's record holds.
 * Editing is left to the caller, and its button works only when the member's set_able is truthy.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { Button, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { OpenGroupMember } from '@/core/api/ibInvitesApi';
import { timestampToFullDateTime } from '@/core/format/date';
import type { Numeric } from '@/core/trading/types';

import { MemberBadge } from '../pieces/MemberBadge';

/**
 * The badges are keyed by name, so groups must hold each name once. An empty list shows two dashes
 * in place of badges.
 */
interface OpenGroupCardProps {
  member: OpenGroupMember;
  /** The names of the member's groups. */
  groups: readonly string[];
  /**
   * Gets no argument, so the caller has to bind it to the member of this card.
   */
  onEdit: () => void;
}

/**
 * A missing time and the number 0 both give two dashes, which keeps a time that was never set from
 * being shown as a date.
 */
const timeText = (time: Numeric | undefined): string =>
  time ? timestampToFullDateTime(time) : '--';

/** A member, and the groups in which they may open accounts. */
export function OpenGroupCard({ member, groups, onEdit }: OpenGroupCardProps) {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'accountOpen' });
  return (
    <Card size="sm" className="mb-3 gap-3">
      <View className="flex-row items-center gap-2">
        <MemberBadge type={member.userType} />
        <Text className="min-w-0 flex-1 text-sm font-semibold text-text-900">
          {member.realname || '--'}
        </Text>
        <Button className="h-8 px-4" disabled={!member.set_able} onPress={onEdit}>
          <ButtonText className="text-xs">{t('edit')}</ButtonText>
        </Button>
      </View>
      <InfoList
        data={[
          { title: t('memberId'), value: member.member_id },
          { title: t('email'), value: member.email },
          { title: t('superiorName'), value: member.parent_realname || '--' },
          { title: t('registerTime'), value: timeText(member.create_time) },
          { title: t('newTime'), value: timeText(member.open_time) },
        ]}
      />
      <View className="gap-2 rounded-lg bg-background-50 p-3">
        <Text className="text-xs text-text-600">{t('inviteGroup')}</Text>
        <View className="flex-row flex-wrap gap-2">
          {groups.map((name) => (
            <StatusBadge key={name} tone="neutral" text={name} />
          ))}
          {groups.length === 0 && <Text className="text-xs text-text-900">--</Text>}
        </View>
      </View>
    </Card>
  );
}
