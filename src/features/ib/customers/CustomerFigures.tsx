/*
 * Shows four figures about the customers in a card, two to a row. It tells figures that have not
 * arrived from figures that are zero.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import type { MyCustomerStats } from '@/core/api/ibCustomersApi';
import { asSent } from '@/core/format/money';

/** What the customers of the list have brought; "--" as long as that is not known. */
export function CustomerFigures({ figures }: { figures: MyCustomerStats | undefined }) {
  const { t } = useTranslation('ibCustomer');
  // Without figures every value is undefined and ends up as "--". With them, a missing field
  // counts as 0: { mt_new: 3 } gives 3 and 0 for the counts, and asSent(0) for both amounts.
  const cells = [
    [t('stats.openAccountCount'), figures && (figures.mt_new ?? 0)],
    [t('stats.depositCustomerCount'), figures && (figures.mt_new_deposit ?? 0)],
    [t('stats.totalDeposit'), figures && asSent(figures.deposit_amount ?? 0)],
    [t('stats.netDeposit'), figures && asSent(figures.deposit_net ?? 0)],
  ] as const;
  return (
    <Card size="sm" className="mb-3 flex-row flex-wrap gap-y-4">
      {cells.map(([label, value]) => (
        <View key={label} className="w-1/2 gap-1 pe-2">
          <Text className="text-xs text-text-600">{label}</Text>
          <Text className="text-base font-semibold text-text-950">{value ?? '--'}</Text>
        </View>
      ))}
    </Card>
  );
}
