import { useState, type RefObject } from 'react';
import { useTranslation } from 'react-i18next';

import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { FUNDING_SCENE, type WithdrawChannelRisk } from '@/core/api/fundingApi';
import { formatBanTime } from '@/core/format/duration';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import type { AccountParam } from '@/core/navigation/routeParams';
import { switchToOrders } from '@/shared/accounts/switchAccount';
import type { FundPasswordRef } from '@/shared/funding/FundPasswordField';
import { useAccountRestriction } from '@/shared/funding/useAccountRestriction';
import { useFundingAccounts } from '@/shared/funding/useFundingAccounts';
import { tellWithdrawLimit } from '@/shared/funding/withdrawLimit';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';

import { useReceiveCurrency } from './useReceiveCurrency';
import { useSourceChecks } from './useSourceChecks';
import { useWithdrawal } from './useWithdrawal';
import { useWithdrawGate } from './useWithdrawGate';
import type { WithdrawLimitDialogRef } from './WithdrawLimitDialog';
import type { Notice } from './WithdrawNotice';

const toSeconds = (value: unknown): number => Number(value) || 0;

interface WithdrawFormOptions {
  /** What the screen was opened for. */
  account: AccountParam | undefined;
  fundPassword: RefObject<FundPasswordRef | null>;
  limitDialog: RefObject<WithdrawLimitDialogRef | null>;
}

/** Three steps lead to the payout page: an account, a currency and the fund password. */
export function useWithdrawForm({ account, fundPassword, limitDialog }: WithdrawFormOptions) {
  const { t } = useTranslation('withdraw');
  const { withdrawAllowed, fetchCountryBusinessPermission } = useCountryBusinessPermission();
  usePageLifecycle(() => void fetchCountryBusinessPermission());

  const current = useAppSelector(selectDefaultAccount);
  // Another account may become the current one while the form is open.
  const [wanted] = useState<AccountParam | undefined>(() =>
    Number(account?.value) || !current
      ? account
      : { value: current.loginid, server_id: current.server_id },
  );
  const accounts = useFundingAccounts(FUNDING_SCENE.WITHDRAW, { wanted });
  const source = accounts.chosen;
  const { isAllowed } = useAccountRestriction('disable_withdraw', source);
  const { isAsking, hasOrders, ext_id, fee } = useSourceChecks(source);

  const [notice, setNotice] = useState<Notice>();
  function tellLimit(risk: WithdrawChannelRisk): void {
    const { withdraw_limit_type, bind_type, rule_limit_seconds, cooldown_seconds } = risk;
    if (withdraw_limit_type !== 'within_limit' || bind_type === 'first_bind') return;
    const operations: Record<string, string | undefined> = {
      not_first_bind: t('withdraw.dialogs.withdrawLimit_current.operationTypeNotFirstBind'),
      modify_bind: t('withdraw.dialogs.withdrawLimit_current.operationTypeModifyBind'),
    };
    limitDialog.current?.open({
      operationType: operations[bind_type ?? ''],
      dateTime: formatBanTime(toSeconds(rule_limit_seconds)),
      remainingTime: toSeconds(cooldown_seconds),
    });
  }
  const currency = useReceiveCurrency({
    onMissing: ({ type }) =>
      setNotice(type === 'trc20' ? 'cryptoWalletNotAdded' : 'bankAccountNotAdded'),
    onBlocked(seconds) {
      const reason = t('withdraw.dialogs.withdrawLimit_current.defaultOperationType');
      tellWithdrawLimit({ seconds, reason });
    },
    onChosen: tellLimit,
  });

  const [password, setPassword] = useState('');
  const [isAtPassword, setAtPassword] = useState(false);
  const { hasPassword, isPassed } = useWithdrawGate(() => setNotice('fundPasswordNotSet'));
  const withdrawal = useWithdrawal({
    fundPassword,
    isAllowed: withdrawAllowed,
    onWrongName: () => setNotice('bankCardNameError'),
  });

  const isSourceReady = isAllowed && !isAsking && !hasOrders;
  const isCurrencyReady = currency.chosen !== undefined && !currency.asked;
  return {
    withdrawAllowed,
    accounts,
    fee,
    currency,
    isCurrencyMissed: isAtPassword && !currency.chosen,
    setPassword,
    startPassword() {
      setAtPassword(true);
      if (!hasPassword) setNotice('fundPasswordNotSet');
    },
    withdrawal,
    /** Money is on its way out of the account, here or from a screen that was left. */
    isWaiting: withdrawal.isBusy || withdrawal.isChanging(source?.value),
    canGoOn: withdrawAllowed && isSourceReady && isCurrencyReady && password.length === 6,
    next() {
      if (source && currency.chosen) withdrawal.next(source, currency.chosen);
    },
    notice,
    closeNotice: () => setNotice(undefined),
    /** Nobody should close them, perhaps at a loss, for money that can't leave anyway. */
    asksToCloseOrders: hasOrders && isPassed && withdrawAllowed && isAllowed,
    dropAccount: () => accounts.pick(null),
    showOrders() {
      accounts.pick(null);
      if (ext_id !== undefined) void switchToOrders(ext_id);
    },
  };
}
