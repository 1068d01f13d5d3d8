import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { useObservable } from '@/core/observable';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { OpenOrderRecord } from '@/core/trading/types';
import { hiddenTrades } from '@/shared/trading/tradeCommand';
import { phaseOf } from '@/shared/trading/tradeTexts';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';

/** Says of a pending order that it may be deleted by now, since no answer has come. */
export function SentDeletion({ order }: { order: OpenOrderRecord }) {
  const { t } = useTranslation('order', { keyPrefix: 'tradeMessage' });
  const account = useAppSelector(selectDefaultAccount);
  const isSent = useObservable(hiddenTrades).some(
    (trade) =>
      trade.deletion?.ticket === order.TICKET &&
      isSameTradingAccount(trade.deletion, account) &&
      phaseOf(trade) === 'unknown',
  );
  return isSent && <Text className="text-xs text-warning-500">{t('sentDeletion')}</Text>;
}
