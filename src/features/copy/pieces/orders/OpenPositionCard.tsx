import { useState } from 'react';

import { InfoList } from '@/components/lists/InfoList';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { useLoaded } from '@/components/lists/useLoaded';
import { Spinner } from '@/components/ui/Spinner';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SignalOpenPosition, SignalPositionGroup } from '@/core/api/followSignalsApi';
import { timestampToUtcDateTime } from '@/core/format/date';
import { formatCurrency } from '@/core/format/number';

import type { OrderSource } from './orderLists';
import { orderNumberRow, TradeCard } from './TradeCard';
import { commissionText, COPY_DECIMALS, moneyText, paddedLots, ratioRow } from './trades';
import type { TradeWords } from './words';

/** A card shows no more of a group than this. */
const FIRST = { page: 1, page_size: 10 };

interface OpenPositionCardProps {
  words: TradeWords;
  group: SignalPositionGroup;
  currency: string;
  /** Whether the member's own copy holds them. */
  isCopy: boolean;
  getPositions: OrderSource['getPositions'];
  isOpen: boolean;
  onToggle: () => void;
}

/** What a trader holds of one symbol on one side; opened, with the single positions. */
export function OpenPositionCard({
  words,
  group,
  currency,
  isCopy,
  getPositions,
  isOpen,
  onToggle,
}: OpenPositionCardProps) {
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  // A group with other sums has other positions too.
  const { data, status, reload } = useLoaded(
    wasOpened ? [group] : null,
    ([{ symbol, cmd }]) => getPositions({ symbol, cmd, ...FIRST }),
    { keepsData: true },
  );

  function content() {
    if (data === undefined) {
      return status === 'failed' ? <LoadFailedView onRetry={reload} /> : <Spinner />;
    }
    if (data.list.length === 0) return <NoDataView />;
    return data.list.map((position, index) => (
      <Position key={index} words={words} position={position} currency={currency} isCopy={isCopy} />
    ));
  }
  return (
    <TradeCard
      {...group}
      words={words}
      note={formatCurrency(group.avg_price)}
      result={
        <ProfitRate
          value={group.profit}
          showPlusSign
          showPercentage={false}
          currency={currency}
          precision={isCopy ? COPY_DECIMALS : undefined}
          className="text-xs font-bold"
        />
      }
      isOpen={isOpen}
      onToggle={onToggle}
    >
      {content()}
    </TradeCard>
  );
}

interface PositionProps extends Pick<OpenPositionCardProps, 'words' | 'currency' | 'isCopy'> {
  position: SignalOpenPosition;
}

function Position({ words, position, currency, isCopy }: PositionProps) {
  const { volume, profit, open_price, swaps, ticket, open_time } = position;
  const commission = commissionText(position.commission, currency, isCopy);
  return (
    <InfoList
      gap={2}
      viewClassName="rounded-lg bg-background-50 p-3"
      data={[
        {
          title: `${paddedLots(volume)} ${words.volume}`,
          value: (
            <ProfitRate
              value={profit}
              showPlusSign
              showPercentage={false}
              isFixed={isCopy}
              precision={COPY_DECIMALS}
              currency={currency}
              className="text-xs"
            />
          ),
        },
        { title: words.openPrice, value: formatCurrency(open_price || 0) },
        { title: words.swaps, value: moneyText(swaps, currency) },
        ...(commission ? [{ title: words.commission, value: commission }] : []),
        ...ratioRow(position),
        orderNumberRow(words, ticket),
        { title: words.openTime, value: timestampToUtcDateTime(open_time) },
      ]}
    />
  );
}
