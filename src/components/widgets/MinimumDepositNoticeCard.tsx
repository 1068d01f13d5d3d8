import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { formatAmount } from '@/core/trading/format';
import type { MinimumDepositRequirement } from '@/core/trading/minimumDeposit';

interface MinimumDepositNoticeCardProps {
  requirement?: MinimumDepositRequirement;
  className?: string;
}

/** Tells that a new live account may trade once enough was deposited, and how much that is. */
export function MinimumDepositNoticeCard({
  requirement,
  className,
}: MinimumDepositNoticeCardProps) {
  const { t } = useTranslation('trade');
  if (!requirement?.isLocked && !requirement?.isSatisfied) return null;

  const { minimumAmount, paidAmount, remainingAmount, currency, isSatisfied } = requirement;
  const progress = minimumAmount > 0 ? (paidAmount / minimumAmount) * 100 : 0;
  const amounts = {
    amount: formatAmount(minimumAmount, 2),
    paid: formatAmount(paidAmount, 2),
    remaining: formatAmount(remainingAmount, 2),
    currency,
  };
  return (
    <View className={cn('rounded-lg border border-warning-300 bg-warning-0 p-3', className)}>
      <View className="flex-row gap-2">
        <Text className="flex-1 text-sm leading-5 font-semibold text-warning-700">
          {t('tradePermissionDialog.title')}
        </Text>
        <Text className="shrink-0 text-sm leading-5 font-semibold text-warning-700">
          {`${amounts.paid}/${amounts.amount}`}
        </Text>
      </View>
      <Text className="mt-1 text-xs leading-[18px] text-text-700">
        {isSatisfied
          ? t('tradePermissionDialog.content', amounts)
          : t('tradePermissionDialog.pendingContent', amounts)}
      </Text>
      <View aria-hidden className="mt-3 h-1 overflow-hidden rounded-full bg-background-100">
        <View
          className="h-full rounded-full bg-warning-500"
          style={{ width: `${Math.min(100, Math.max(0, progress))}%` }}
        />
      </View>
    </View>
  );
}
