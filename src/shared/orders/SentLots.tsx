import { Decimal } from 'decimal.js';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { useObservable } from '@/core/observable';
import { volumeOf } from '@/core/trading/lots';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { OpenOrderRecord } from '@/core/trading/types';
import { hiddenTrades, isUnanswered, latestTrade } from '@/shared/trading/tradeCommand';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';

/** The lots of a position that were sent to be closed, as long as they may be closed by now. */
function useSentLots(position: OpenOrderRecord): number {
  const volume = volumeOf(position);
  const account = useAppSelector(selectDefaultAccount);
  const latest = useObservable(latestTrade);
  const hidden = useObservable(hiddenTrades);
  // What the result sheet shows is told there.
  const trades = latest && !latest.isShown ? [latest, ...hidden] : hidden;
  const lots = trades.filter(isUnanswered).flatMap(({ closing }) => {
    const isMeant =
      closing?.ticket === position.TICKET &&
      // Once the position has changed, nobody needs the answer.
      closing.volume === volume &&
      isSameTradingAccount(closing.account, account);
    return isMeant ? closing.lots : [];
  });
  const sent = Decimal.sum(0, ...lots).toNumber();
  // Each try may have been for all of them.
  return Math.min(sent, volume);
}

/** Keeps who closes a part of a position from closing it twice unawares. */
export function SentLots({ position }: { position: OpenOrderRecord }) {
  const { t } = useTranslation('order', { keyPrefix: 'tradeMessage' });
  const lots = useSentLots(position);
  if (!lots) return null;
  return <Text className="text-xs text-warning-500">{t('sentLots', { lots })}</Text>;
}
