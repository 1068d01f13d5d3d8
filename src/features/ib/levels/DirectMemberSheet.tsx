import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import type { DirectLevelMemberRecord } from '@/core/api/ibReportsApi';
import { timestampToFullDateTime, timestampToUtcDateTime } from '@/core/format/date';
import { asSent } from '@/core/format/money';

import { DetailCard, DetailSheet } from '../pieces/DetailSheet';
import { Earner } from '../pieces/rebates/EarnerCard';
import { volumePair } from '../pieces/rebates/volumePair';

interface DirectMemberSheetProps {
  isOpen: boolean;
  onClose: () => void;
  member: DirectLevelMemberRecord;
}

/** What a direct client has traded, and what that has earned the broker. */
export function DirectMemberSheet({ isOpen, onClose, member }: DirectMemberSheetProps) {
  const { t } = useTranslation('ibReport');
  const { commission_amount: earned, register_time, trade_last_time } = member;
  return (
    <DetailSheet title={t('directLevelDetail.detail.title')} isOpen={isOpen} onClose={onClose}>
      <DetailCard>
        <Earner
          row={member}
          label={t('commissionReport.stats.totalCommission')}
          amount={earned.commission_all ? asSent(earned.commission_all) : '--'}
        />
      </DetailCard>
      <DetailCard
        rows={[
          { title: t('directFilter.country'), value: member.country },
          {
            title: t('directFilter.registerTime'),
            value: register_time ? timestampToFullDateTime(register_time) : '--',
          },
          {
            title: t('directFilter.lastTradingTime'),
            value: trade_last_time ? timestampToUtcDateTime(trade_last_time) : '--',
          },
        ]}
      />
      <DetailCard
        rows={[
          {
            title: t('commissionReport.stats.totalVolume'),
            value: volumePair(t, member.total_volume_nums || 0, member.total_usd_amount || 0),
          },
          { title: t('commissionDetails.filters.trading'), value: earned.commission || '--' },
          {
            title: t('commissionDetails.filters.copy'),
            value: earned.follow_sale_commission || '--',
          },
          {
            title: t('commissionDetails.filters.pamm'),
            value: earned.pamm_sale_commission || '--',
          },
        ]}
      />
      <DetailCard>
        <Text className="text-sm text-text-700">{t('directFilter.remark')}</Text>
        <Text className="text-sm text-text-900">{member.comment || '--'}</Text>
      </DetailCard>
    </DetailSheet>
  );
}
