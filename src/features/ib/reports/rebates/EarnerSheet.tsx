import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import type { CommissionReportRow } from '@/core/api/ibReportsApi';
import { timestampToFullDateTime, timestampToUtcDateTime } from '@/core/format/date';
import { asSent } from '@/core/format/money';

import { DetailCard, DetailLink, DetailSheet } from '../../pieces/DetailSheet';
import { Earner } from '../../pieces/rebates/EarnerCard';
import { openReport } from '../openReport';

interface EarnerSheetProps {
  isOpen: boolean;
  onClose: () => void;
  row: CommissionReportRow;
}

/** What a member has earned, each kind of which leads to its single rebates. */
export function EarnerSheet({ isOpen, onClose, row }: EarnerSheetProps) {
  const { t } = useTranslation('ibReport');
  const { commission_amount: earned, register_time, trade_last_time } = row;
  const rebates = [
    ['0', t('agentYiDetail.tradeYj'), earned.commission],
    ['1', t('agentYiDetail.gdYj'), earned.follow_sale_commission],
    ['2', t('agentYiDetail.pamYj'), earned.pamm_sale_commission],
  ] as const;
  return (
    <DetailSheet title={t('commissionReport.detail.title')} isOpen={isOpen} onClose={onClose}>
      <DetailCard>
        <Earner
          row={row}
          label={t('agentYiDetail.totalCommissionNew')}
          amount={asSent(earned.commission_all)}
        />
      </DetailCard>
      <DetailCard
        rows={[
          { title: t('directFilter.country'), value: row.country },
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
      <DetailCard>
        <DetailLink
          label={t('agentYiDetail.tradeVolume')}
          value={`${row.total_volume_nums || 0} / ${row.total_usd_amount || 0}`}
        />
        {rebates.map(([activeFilter, label, amount]) => (
          <DetailLink
            key={activeFilter}
            label={label}
            value={asSent(amount)}
            onPress={() => {
              onClose();
              openReport({ activeTab: 'CommissionDetails', activeFilter });
            }}
          />
        ))}
      </DetailCard>
      <DetailCard>
        <Text className="text-sm text-text-700">{t('agentYiDetail.remark')}</Text>
        <Text className="text-sm text-text-900">{row.comment || '--'}</Text>
      </DetailCard>
    </DetailSheet>
  );
}
