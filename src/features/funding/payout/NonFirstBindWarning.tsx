import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { Icon } from '@/components/theme/Icon';
import { limitRulesApi, type PayoutKind } from '@/core/api/fundingApi';

import {
  formatLimitDuration,
  getNonFirstBindLimitSeconds,
  shouldShowNonFirstBindWarning,
} from './limitRules';

/** Stands where the time goes, which is drawn in a colour of its own. */
const TIME = '|';

interface NonFirstBindWarningProps {
  type?: PayoutKind;
  isEdit?: boolean;
}

/** Says for how long money will stay in once the form has been sent. */
export function NonFirstBindWarning({ type = 'trc20', isEdit = false }: NonFirstBindWarningProps) {
  const { t } = useTranslation(['depositType', 'common']);
  const { data } = useLoaded([], limitRulesApi);
  const rule = data?.[type];
  if (!shouldShowNonFirstBindWarning(rule, isEdit)) return null;
  const [before, after] = (
    isEdit
      ? t('currencyWallet.warning.nonFirstBindEditLockUntil', { time: TIME })
      : t('currencyWallet.warning.nonFirstBindAddLockUntil', { time: TIME })
  ).split(TIME);
  return (
    <View className="flex-row items-start gap-2 rounded-lg bg-background-warning px-3 py-2">
      <Icon name="tan" size={16} className="text-warning-500" />
      <Text className="flex-1 text-xs leading-4 text-text-900">
        {before}
        <Text className="text-error-500">
          {formatLimitDuration(getNonFirstBindLimitSeconds(rule, isEdit), t)}
        </Text>
        {after}
      </Text>
    </View>
  );
}
