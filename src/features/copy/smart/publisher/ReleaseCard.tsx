import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { AvatarImage } from '@/components/widgets/AvatarImage';
import { Card } from '@/components/widgets/Card';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { PublishedSmartCopySignal } from '@/core/api/smartCopyPublisherApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { Figures } from '../../pieces/Figures';

import { currencyOf, isCancelled } from './release';

interface ReleaseCardProps {
  release: PublishedSmartCopySignal;
  onPress: () => void;
  /** Whether others can find and copy it. */
  tags?: ReactNode;
  /** The foot: its reviews, and what can be done about it. */
  children?: ReactNode;
}

/** One of the signals that the member has published. */
export function ReleaseCard({ release, onPress, tags, children }: ReleaseCardProps) {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'releaseItem.labels' });
  const { t: status } = useTranslation('followTrade', { keyPrefix: 'status' });
  const { total_copy_count_ing = 0, total_copy_count = 0 } = release;
  const money = (amount?: Numeric) => `${formatCurrency(amount)} ${currencyOf(release)}`;
  const rows = [
    [
      { label: t('signalCapital'), value: money(release.in_amount) },
      { label: t('signalProfit'), value: money(release.strategy_profit) },
    ],
    [
      { label: t('followFunds'), value: money(release.total_copy_amount) },
      { label: t('followProfit'), value: money(release.copy_profit) },
    ],
    [
      { label: t('myProfitSharing'), value: money(release.total_performace_fee) },
      { label: t('followCount'), value: `${total_copy_count_ing}/${total_copy_count}` },
    ],
    [
      { label: t('minFollowAmount'), value: money(release.minimum_deposit) },
      { label: t('profitSharingRatio'), value: `${release.performace_fee ?? '-'}%` },
    ],
    [
      { label: t('shareProfit'), value: money(release.total_share_fee) },
      { label: t('inviteProfit'), value: money(release.total_invite_fee) },
    ],
  ];

  return (
    <Card className="p-0">
      <Pressable
        role="button"
        onPress={onPress}
        className="flex-row items-center gap-2 p-3 active:opacity-70"
      >
        <AvatarImage uri={release.profile_photo} width={40} height={40} />
        <View className="flex-1 gap-1">
          <Text numberOfLines={1} className="text-sm font-semibold text-text-950">
            {release.strategy_name}
          </Text>
          <View className="flex-row flex-wrap gap-1">
            <StatusBadge text={release.mt_type} tone="neutral" />
            <StatusBadge text={release.account_type} tone="neutral" />
            {isCancelled(release) && <StatusBadge text={status('cancelled')} tone="muted" />}
            <StatusBadge text={`${t('accountId')} ${release.real_loginid ?? '-'}`} tone="neutral" />
          </View>
        </View>
      </Pressable>
      {tags && <View className="flex-row flex-wrap gap-2 px-3 pb-3">{tags}</View>}
      {/* The head is the button for whoever has it read aloud. */}
      <Pressable tabIndex={-1} onPress={onPress} className="gap-2 px-3 pb-3 active:opacity-70">
        {rows.map((figures, index) => (
          <Figures key={index} figures={figures} />
        ))}
      </Pressable>
      {children}
    </Card>
  );
}
