import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { Card } from '@/components/widgets/Card';

import { NOT_LOADED } from '../figures';

import { computedFigures, type AnalysisReport } from './reportFigures';

interface ReportCardsProps {
  /** Missing until it has come. */
  analysisReport: AnalysisReport | undefined;
}

/** The account's figures, as the server has settled them. */
export function ReportCards({ analysisReport }: ReportCardsProps) {
  const { t } = useTranslation('order', { keyPrefix: 'report' });
  const currency = `(${analysisReport?.currency ?? 'USD'})`;
  const figure = (field: string) => String(analysisReport?.[field] ?? NOT_LOADED);
  const { totalProfit, netDeposit, payments } = computedFigures(analysisReport);
  return (
    <>
      <Card size="sm" className="gap-3">
        <View className="gap-1">
          <Text className="text-xs text-text-700">{`${t('accountBalance')} ${currency}`}</Text>
          <Text className="text-2xl font-bold text-text-950">{figure('balance_amount')}</Text>
        </View>
        <InfoList
          data={[
            { title: `${t('accountEquity')} ${currency}`, value: figure('balance_equity') },
            { title: `${t('totalCredit')} ${currency}`, value: figure('total_credit') },
          ]}
        />
      </Card>
      <Card size="sm">
        <InfoList
          data={[
            { title: t('tradeVolume'), value: figure('total_volume_nums') },
            { title: t('tradeCount'), value: figure('total_trade_nums') },
            { title: `${t('commission')} ${currency}`, value: figure('total_trade_commission') },
            { title: `${t('interest')} ${currency}`, value: figure('total_trade_swaps') },
          ]}
        />
      </Card>
      <Card size="sm">
        <InfoList
          data={[
            { title: `${t('orderProfitLoss')} ${currency}`, value: figure('total_profit_amount') },
            { title: `${t('totalProfitLoss')}${currency}`, value: totalProfit },
          ]}
        />
      </Card>
      <Card size="sm">
        <InfoList
          data={[
            { title: `${t('netDeposit')} ${currency}`, value: netDeposit },
            { title: t('depositWithdrawCount'), value: payments },
            { title: `${t('totalDepositAmount')} ${currency}`, value: figure('total_in_amount') },
            { title: `${t('totalWithdrawAmount')} ${currency}`, value: figure('total_out_amount') },
          ]}
        />
      </Card>
    </>
  );
}
