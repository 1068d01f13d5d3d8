import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import type { SubscriptionPrices } from '@/core/api/followSignalsApi';

const PERIODS = [
  ['fee', 'monthly'],
  ['season_fee', 'quarterly'],
  ['half_year_fee', 'halfYear'],
  ['year_fee', 'yearly'],
] as const;

interface SubscriptionFeeModalProps {
  isOpen: boolean;
  onClose: () => void;
  prices: SubscriptionPrices;
}

/** What a signal costs for each period. */
export function SubscriptionFeeModal({ isOpen, onClose, prices }: SubscriptionFeeModalProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'subscriptionFee' });
  return (
    <CustomActionsheet isOpen={isOpen} onClose={onClose} title={t('title')}>
      <View className="gap-3 py-4">
        {PERIODS.map(([field, period]) => (
          <Text key={field} className="text-center text-sm text-text-900">
            {`${prices[field] ?? '-'} USD${t(`periods.${period}`)}`}
          </Text>
        ))}
      </View>
    </CustomActionsheet>
  );
}
