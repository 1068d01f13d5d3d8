import { useState } from 'react';

import { i18n } from '@/core/i18n';
import { NavigationService } from '@/core/navigation/NavigationService';
import { Toast } from '@/core/toast';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { TradingAccountRecord } from '@/core/trading/types';
import { useWithdrawEntry } from '@/shared/funding/useWithdrawEntry';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { trade } from '@/store/trading/useTrade';

import type { AccountSheets } from './accountSheets';
import type { CardAction } from './cardActions';
import { switchAccount, useSwitchTarget } from './switchAccount';
import { useMoneyOut } from './useMoneyOut';

interface CardActionOptions {
  sheets: AccountSheets;
  /** Runs once another account has become the current one. */
  initData?: () => unknown;
  /** The account waits for deposits before it may trade. */
  isLocked: (account: TradingAccountRecord) => boolean;
}

/** What a press on the card of a live or demo account, or on one of its buttons, does. */
export function useCardActions({ sheets, initData, isLocked }: CardActionOptions) {
  const current = useAppSelector(selectDefaultAccount);
  const isSwitching = useSwitchTarget() !== null;
  const { enterWithdraw, isAsking: isEntering } = useWithdrawEntry();
  const { takeOut, isAsking } = useMoneyOut(sheets, 'withdrawal');
  const [withdrawn, setWithdrawn] = useState<TradingAccountRecord>();

  const run: Record<CardAction, (account: TradingAccountRecord) => void> = {
    trade(account) {
      if (isLocked(account)) {
        Toast.error(i18n.t('trade:noTradePermission'));
        return;
      }
      void switchAccount(account.ext_id, {
        isBlocking: true,
        moveApp() {
          sheets.close('list');
          return trade.goTradePage();
        },
      });
    },
    deposit(account) {
      sheets.close('list');
      if (Number(account.real) === 0) sheets.open({ kind: 'topUp', account });
      else NavigationService.confirmDeposit({ account: toParam(account) });
    },
    withdraw(account) {
      setWithdrawn(account);
      const enter = () => enterWithdraw({ account: toParam(account) });
      if (Number(account.account_type) === 9) takeOut(account, enter);
      else enter();
    },
    more: (account) => sheets.open({ kind: 'menu', account }),
  };

  return {
    run: (action: CardAction, account: TradingAccountRecord) => run[action](account),
    /** The account whose withdrawal the server is asked about. */
    withdrawn: isEntering || isAsking ? withdrawn : undefined,
    /** Makes the account the current one. */
    select(account: TradingAccountRecord) {
      if (isSwitching || isSameTradingAccount(account, current)) return;
      sheets.close('list');
      void switchAccount(account.ext_id, { moveApp: () => trade.updateAccount(initData) });
    },
  };
}

const toParam = ({ loginid, server_id, currency }: TradingAccountRecord) => ({
  value: loginid,
  server_id,
  currency,
});
