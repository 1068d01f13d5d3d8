import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { IbFundRecord } from '@/core/api/ibFundsApi';

import type { FundKind } from './fundKinds';

interface FundSummaryProps {
  kind: FundKind;
  record: IbFundRecord;
  /** Stands below the customer. */
  below?: string | false;
}

/** Whose money it is, and how much. */
export function FundSummary({ kind, record, below }: FundSummaryProps) {
  const { t } = useTranslation('ibFunds');
  return (
    <View className="flex-row justify-between gap-3">
      <View className="min-w-0 shrink gap-1.5">
        <Text className="text-sm font-medium text-text-900">
          {[record.nickname, record.member_id].filter(Boolean).join('-')}
        </Text>
        {below && <Text className="text-xs text-text-600">{below}</Text>}
      </View>
      <View className="shrink-0 items-end gap-1.5">
        <Text className="text-xs text-text-600">{t(kind.amountLabel)}</Text>
        <Text className="text-sm font-semibold text-text-950">
          {kind.amountOf(record) ?? '--'} {t('units.currency')}
        </Text>
      </View>
    </View>
  );
}
