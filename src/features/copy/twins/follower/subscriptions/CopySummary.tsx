import { Text, View } from 'react-native';

import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import { readAmount } from '@/core/format/amount';
import { formatCurrency } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';

import { Figures } from '../../../pieces/Figures';
import { nonZero } from '../../nonZero';
import type { TwinProduct } from '../../product';
import { useTwinText } from '../../texts';

import { getStatus } from './copyStatus';

interface CopySummaryProps {
  product: TwinProduct;
  copy: CopySubscriptionRecord;
  /** Shows the multiplier with two decimals. */
  isFixed?: boolean;
}

/** How a copy stands, and what it has done. */
export function CopySummary({ product, copy, isFixed = false }: CopySummaryProps) {
  const t = useTwinText(product, 'copies');
  const status = getStatus(copy.copy_status);
  const percent = readAmount(nonZero(copy.FollowNumber))?.mul(100);
  return (
    <>
      <View className="flex-row items-center justify-between gap-2">
        <View className="shrink flex-row flex-wrap items-center gap-1.5">
          {status && <StatusBadge text={t(`subscription.${status.state}`)} tone={status.tone} />}
          <StatusBadge
            text={t(
              String(copy.Direct) === '0' ? 'subscription.forwardCopy' : 'subscription.reverseCopy',
            )}
            tone="neutral"
          />
          {isFixed && (
            <Text className="text-xs text-text-700">{orDash`${copy.Server} #${copy.Login}`}</Text>
          )}
        </View>
        <Text className="shrink-0 text-sm font-semibold text-text-950">
          {percent ? `${isFixed ? percent.toFixed(2) : percent.toFixed()}%` : '--'}
        </Text>
      </View>
      <Figures
        figures={[
          { label: t('subscription.copyVolume'), value: nonZero(copy.volume) ?? '--' },
          { label: t('subscription.copyCount'), value: nonZero(copy.trade_nums) ?? '--' },
          {
            label: `${t('subscription.copyProfit')}(USD)`,
            value: isFixed ? formatCurrency(copy.profit) : product.copies.profitText(copy.profit),
          },
        ]}
      />
    </>
  );
}
