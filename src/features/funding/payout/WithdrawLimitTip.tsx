import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import type { WithdrawLimitRule } from '@/core/api/fundingApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { figuresInOrder } from '@/core/format/figuresInOrder';

import { getWithdrawLimitTipModel } from './limitRules';

const TONES = {
  warning: { glyph: 'warning', box: 'bg-background-warning', icon: 'text-warning-500' },
  info: { glyph: 'kyc_none', box: 'bg-background-50', icon: 'text-info-500' },
} as const;

/** Says what the last change of a kind of payout accounts has started. */
export function WithdrawLimitTip({ rule }: { rule?: WithdrawLimitRule }) {
  const { t } = useTranslation('depositType');
  const model = getWithdrawLimitTipModel(rule, t);
  if (!model) return null;
  const { recentOperationText, bindTypeText, limitText, showOpenTime } = model;
  const { glyph, box, icon } = TONES[model.tone];
  return (
    <View className={cn('flex-row items-start gap-2 rounded-lg px-3 py-2', box)}>
      <Icon name={glyph} size={14} height={16} className={icon} />
      <Text className="flex-1 text-xs leading-4 text-text-900">
        {recentOperationText}
        {bindTypeText ? `[${bindTypeText}] · ` : ''}
        {limitText}
        {showOpenTime && rule?.open_time
          ? figuresInOrder(timestampToFullDateTime(rule.open_time))
          : ''}
      </Text>
    </View>
  );
}
