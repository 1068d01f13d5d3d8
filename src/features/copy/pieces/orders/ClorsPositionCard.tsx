import { Text } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SignalClosedTrade } from '@/core/api/followSignalsApi';
import { timestampToUtcDateTime } from '@/core/format/date';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { formatCurrency } from '@/core/format/number';
import { withColon } from '@/core/format/withColon';
import type { Numeric } from '@/core/trading/types';

import { orderNumberRow, TradeCard } from './TradeCard';
import { commissionText, COPY_DECIMALS, moneyText, partsOf, ratioRow } from './trades';
import type { ClosedTradeWords } from './words';

interface ClorsPositionCardProps {
  words: ClosedTradeWords;
  trade: SignalClosedTrade;
  currency: string;
  /** Whether the member's own copy has made it. */
  isCopy: boolean;
  /** 4 or 5. */
  serverType?: Numeric;
  isOpen: boolean;
  onToggle: () => void;
}

/** MT4 servers send some times ready to show. */
const timeText = (time: Numeric = 0): string =>
  Number.isNaN(Number(time)) ? String(time) : timestampToUtcDateTime(time);

/** A closed trade of whoever is copied, or of a copy. */
export function ClorsPositionCard({
  words,
  trade,
  currency,
  isCopy,
  serverType,
  ...opening
}: ClorsPositionCardProps) {
  const { way, hasResult, hasExit } = partsOf(trade, serverType);
  const commission = commissionText(trade.commission, currency, isCopy);

  return (
    <TradeCard
      words={words}
      {...trade}
      {...opening}
      tag={way}
      note={
        hasResult
          ? figuresInOrder(`${withColon(words.swaps)} ${moneyText(trade.swaps, currency)}`)
          : undefined
      }
      result={
        hasResult ? (
          <ProfitRate
            value={trade.profit}
            showPlusSign
            showPercentage={false}
            currency={currency}
            precision={isCopy ? COPY_DECIMALS : undefined}
            className="text-xs font-bold"
          />
        ) : (
          commission && (
            <Text className="text-xs text-text-700">
              {figuresInOrder(`${withColon(words.commission)} ${commission}`)}
            </Text>
          )
        )
      }
    >
      <InfoList
        gap={2}
        viewClassName="rounded-lg bg-background-50 p-3"
        data={[
          { title: words.openPrice, value: formatCurrency(trade.open_price || 0) },
          ...(hasExit
            ? [{ title: words.closePrice, value: formatCurrency(trade.close_price || 0) }]
            : []),
          ...(hasExit && commission ? [{ title: words.commission, value: commission }] : []),
          ...ratioRow(trade),
          orderNumberRow(words, trade.ticket),
          { title: words.openTime, value: timeText(trade.open_time) },
          ...(hasExit ? [{ title: words.closeTime, value: timeText(trade.close_time) }] : []),
        ]}
      />
    </TradeCard>
  );
}
