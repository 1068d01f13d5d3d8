import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { formatSettlePeriod } from '@/core/format/date';

interface ProfitShareModalProps {
  isOpen: boolean;
  onClose: () => void;
  /** The current settlement cycle. */
  period?: string;
}

/** When and how a publisher gets their share of the profit. */
export function ProfitShareModal({ isOpen, onClose, period }: ProfitShareModalProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'profitShareModal' });
  return (
    <CustomActionsheet isOpen={isOpen} onClose={onClose} title={t('title')}>
      <View className="gap-4 py-4">
        <View className="gap-1 rounded-lg bg-background-50 p-3">
          <Text className="text-xs text-text-700">{t('settlementCycle')}</Text>
          <Text className="text-sm font-semibold text-text-950">{formatSettlePeriod(period)}</Text>
        </View>
        <View className="gap-2">
          <Text className="text-sm text-text-900">{t('description')}</Text>
          {([1, 2, 3] as const).map((rule) => (
            <View key={rule} className="flex-row gap-2">
              <Text className="text-sm text-text-700">•</Text>
              <Text className="flex-1 text-sm text-text-700">{t(`rules.${rule}`)}</Text>
            </View>
          ))}
        </View>
      </View>
    </CustomActionsheet>
  );
}
