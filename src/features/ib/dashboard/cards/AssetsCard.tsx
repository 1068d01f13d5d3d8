import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { myRalletReport } from '@/core/api/agentDashboardApi';
import { asSent } from '@/core/format/money';

import { FigureCard } from './FigureCard';

/** What the broker owns, in dollars. */
export function AssetsCard() {
  const { t } = useTranslation('panelIb');
  const report = useLoaded([], () => myRalletReport({ start_date: null, end_date: null }));
  const assets = report.data;
  const parts = [
    [t('walletAccount'), assets?.wallet_amount],
    [t('tradingAccountUSD'), assets?.trade_amount],
    [t('smartCopyUSD'), assets?.social_amount],
    [t('pammAccountUSD'), assets?.pamm_amount],
  ] as const;
  return (
    <FigureCard source={report}>
      <View className="gap-1">
        <Text className="text-xs text-text-600">{t('totalAssetsUSD')}</Text>
        <Text className="text-2xl font-semibold text-text-950">{asSent(assets?.total_amount)}</Text>
      </View>
      {parts.map(([label, amount]) => (
        <View key={label} className="gap-1 rounded-lg bg-background-50 p-3">
          <Text className="text-xs text-text-600">{label}</Text>
          <Text className="text-base font-semibold text-text-950">{asSent(amount)}</Text>
        </View>
      ))}
    </FigureCard>
  );
}
