import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { ProxyReportRow } from '@/core/api/ibReportsApi';
import { asSent } from '@/core/format/money';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DashedLink } from '../../pieces/DashedLink';
import { DetailCard, DetailLink, DetailSheet } from '../../pieces/DetailSheet';
import { openReport, type ReportIbNavigationParams } from '../openReport';

import { netDepositText } from './netDeposit';
import { IdentityState } from './ProxyCard';
import { VolumeCard } from './VolumeCard';

interface ProxyDetailSheetProps {
  isOpen: boolean;
  onClose: () => void;
  row: ProxyReportRow;
}

/** A member's figures, each of which leads to what it is made of. */
export function ProxyDetailSheet({ isOpen, onClose, row }: ProxyDetailSheetProps) {
  const { t } = useTranslation('ibReport');
  const { reset } = useAppNavigation();
  const lead = (params: ReportIbNavigationParams) => {
    onClose();
    openReport(params);
  };

  const payments = [
    {
      label: t('proxyReport.amounts.withdraw'),
      amount: row.withdraw_amount,
      side: 'items-start',
      open: () => reset('IBAppMain', { screen: 'FundsIb', params: { tabIndex: 1 } }),
    },
    {
      label: t('proxyReport.amounts.deposit'),
      amount: row.deposit_amount,
      side: 'items-end',
      open: () => reset('IBAppMain', { screen: 'FundsIb' }),
    },
  ];
  const rebates = [
    ['0', t('commissionDetails.filters.trading'), row.trade_commission_amount ?? ''],
    ['1', t('commissionDetails.filters.copy'), asSent(row.follow_commission_amount)],
    ['2', t('commissionDetails.filters.pamm'), row.pamm_commission_amount ?? ''],
  ] as const;

  return (
    <DetailSheet
      title={t('proxyReport.detail.title')}
      isOpen={isOpen}
      onClose={onClose}
      percent={85}
    >
      <DetailCard>
        <View className="flex-row justify-between gap-3 border-b border-border-50 pb-3">
          <View className="min-w-0 shrink gap-1.5">
            <Text className="text-sm font-semibold text-text-900">{row.realname || '--'}</Text>
            <Text className="text-xs text-text-600">{row.member_id}</Text>
          </View>
          <IdentityState row={row} />
        </View>
        <View className="flex-row justify-between gap-3">
          {payments.map(({ label, amount, side, open }) => (
            <View key={label} className={`min-w-0 shrink gap-1 ${side}`}>
              <DashedLink text={label} onPress={open} className="text-xs text-text-600" />
              <Text className="text-sm font-semibold text-text-950">{asSent(amount)}</Text>
            </View>
          ))}
        </View>
      </DetailCard>
      <DetailCard
        rows={[
          { title: t('proxyDetail.email'), value: row.email },
          { title: t('proxyDetail.customerCountry'), value: row.country },
          { title: t('proxyDetail.totalCustomers'), value: row.customer_count || '0' },
          { title: t('proxyDetail.agentCount'), value: row.agent_count || '0' },
          { title: t('proxyDetail.directCustomers'), value: row.user_count || '0' },
        ]}
      />
      <DetailCard>
        <DetailLink
          label={t('proxyDetail.netDeposit')}
          value={netDepositText(row.deposit_amount, row.withdraw_amount)}
        />
        {rebates.map(([activeFilter, label, amount]) => (
          <DetailLink
            key={activeFilter}
            label={label}
            value={amount}
            onPress={() =>
              lead({ activeTab: 'CommissionDetails', activeFilter, member_id: row.member_id })
            }
          />
        ))}
      </DetailCard>
      <VolumeCard
        row={row}
        onTradesPress={() =>
          lead({ activeTab: 'TradeReport', tradeKeyword: String(row.member_id ?? '') })
        }
      />
    </DetailSheet>
  );
}
