import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { formatBanTime } from '@/core/format/duration';
import { useAppSelector } from '@/store/hooks';
import { selectBanTime } from '@/store/slice/AuthSlice';

/** Says for how long the change that was just verified will bar withdrawals, if it will. */
export function BanLine() {
  const { t } = useTranslation('securityCenter');
  const banTime = useAppSelector(selectBanTime);
  if (!banTime) return null;
  return (
    <Text className="pt-1 text-center text-xs text-text-700">
      {t('common.subtitlePrefix')} <Text className="text-error-500">{formatBanTime(banTime)}</Text>
      {t('common.subtitleSuffix')}
    </Text>
  );
}
