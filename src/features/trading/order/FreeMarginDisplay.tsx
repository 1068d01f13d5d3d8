import { Decimal } from 'decimal.js';
import { Text } from 'react-native';

import { rounded } from '@/core/format/money';
import { PAGE_SOURCE, type PageSource } from '@/core/trading/constants';
import { tryDecimal } from '@/core/trading/decimal';
import { calcFloatingProfit } from '@/core/trading/profit';
import { useAppSelector } from '@/store/hooks';
import {
  selectAccountBalance,
  selectAccountCredit,
  selectAccountMargin,
} from '@/store/slice/AccountSlice';
import { selectTotalPnlValueBySource } from '@/store/slice/MarketDataSlice';
import { selectOrderListBySource } from '@/store/slice/OrderSlice';
import { useLiveSelector } from '@/store/useLiveSelector';

interface FreeMarginDisplayProps {
  pageSource?: PageSource;
  className?: string;
}

/** What the account has left for new positions, at the prices of this moment. */
export function FreeMarginDisplay({
  pageSource = PAGE_SOURCE.TRADE,
  className,
}: FreeMarginDisplayProps) {
  const balance = useAppSelector(selectAccountBalance);
  const margin = useAppSelector(selectAccountMargin);
  const credit = useAppSelector(selectAccountCredit);
  const positions = useAppSelector(selectOrderListBySource(pageSource));
  const profit = calcFloatingProfit(
    positions,
    useLiveSelector(selectTotalPnlValueBySource(pageSource)),
  );
  const free = tryDecimal(() =>
    new Decimal(balance || 0)
      .minus(margin || 0)
      .plus(profit)
      .plus(credit || 0),
  );
  return (
    <Text className={className} style={{ fontVariant: ['tabular-nums'] }}>
      {rounded(free?.toNumber() ?? 0)}
    </Text>
  );
}
