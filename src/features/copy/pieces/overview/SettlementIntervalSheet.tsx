import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';

interface SettlementIntervalSheetProps {
  isOpen: boolean;
  onClose: () => void;
}

/** Explains what happens at the end of each settlement cycle. */
export function SettlementIntervalSheet(sheet: SettlementIntervalSheetProps) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'settlementInterval' });
  return (
    <CustomActionsheet {...sheet} title={t('title')}>
      <Text className="my-3 rounded-lg bg-background-50 p-3 text-sm text-text-900">
        {t('description.part2')}
      </Text>
    </CustomActionsheet>
  );
}
