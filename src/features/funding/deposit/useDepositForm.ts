import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { FUNDING_SCENE, type pay } from '@/core/api/fundingApi';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { isUnanswered } from '@/core/http/envelope';
import type { AccountParam, Id } from '@/core/navigation/routeParams';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { tellFailure } from '@/shared/changes/tellFailure';
import { isWallet, type FundingAccountOption } from '@/shared/funding/fundingAccounts';
import { useAccountRestriction } from '@/shared/funding/useAccountRestriction';
import { isBankTransfer, useDepositChannels } from '@/shared/funding/useDepositChannels';
import { useFundingAccounts } from '@/shared/funding/useFundingAccounts';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { getDepositCurrencyExchangeDisplay } from './depositAmount';
import { exceedsIdentityLimit } from './identityLimit';

type Payment = Parameters<typeof pay>[0];

interface DepositOptions<Result> {
  /** What the screen was opened for. */
  params: { id?: Id; account?: AccountParam };
  isForBankTransfers: boolean;
  /** `false` means that nothing was paid, which the member has been told. */
  send: (payment: Payment, account: FundingAccountOption) => Promise<Result | false>;
  onDone: (result: Result) => void;
}

/** The account as the other form gets it. */
const toParam = ({ login, server_id, currency }: FundingAccountOption): AccountParam => ({
  value: String(login),
  server_id,
  currency,
});

/** A deposit from the choice of its channel to its outcome. Nothing can be changed in between. */
export function useDepositForm<Result>({
  params,
  isForBankTransfers,
  send,
  onDone,
}: DepositOptions<Result>) {
  const { t } = useTranslation('deposit');
  const { confirmDeposit, localBankDeposit } = useAppNavigation();
  const member = useAppSelector(selectUserInfo);
  const { depositAllowed, fetchCountryBusinessPermission } = useCountryBusinessPermission();
  usePageLifecycle(() => void fetchCountryBusinessPermission());

  const channels = useDepositChannels(params.id);
  const accounts = useFundingAccounts(FUNDING_SCENE.DEPOSIT, { wanted: params.account });
  const [channel, account] = [channels.chosen, accounts.chosen];
  const { isAllowed } = useAccountRestriction('disable_deposit', account);

  const [isOverLimit, setOverLimit] = useState(false);
  const form = useForm({
    initial: { amount: '' },
    async submit({ amount }): Promise<{ result: Result } | 'overLimit' | false> {
      if (!channel || !account) return false;
      if (await exceedsIdentityLimit(member, amount)) return 'overLimit';
      const to = isWallet(account) ? {} : { server_id: account.server_id, loginid: account.login };
      const payment = { amount, id: channel.id, amount_currency: channel.currency, ...to };
      const result = await send(payment, account);
      return result !== false && { result };
    },
    onFailure(failure) {
      // Nothing has been paid yet: without an answer there is nothing to look after.
      if (isUnanswered(failure)) return;
      tellFailure(failure, { refused: t('localBankDeposit.messages.operationFailed') });
    },
    onDone(outcome) {
      if (outcome === 'overLimit') setOverLimit(true);
      else onDone(outcome.result);
    },
  });
  const { amount } = form.values;

  // Each kind of channel has its own form, which takes this one's place.
  const isForOtherForm = channel !== undefined && isBankTransfer(channel) !== isForBankTransfers;
  const isInFront = useScreenFocus();
  const leave = useEffectEvent(() => {
    if (!channel) return;
    const target = { id: channel.id, account: account ? toParam(account) : params.account };
    if (isForBankTransfers) confirmDeposit(target, true);
    else localBankDeposit(target, true);
  });
  useEffect(() => {
    if (isForOtherForm && isInFront) leave();
  }, [isForOtherForm, isInFront]);

  return {
    channels,
    accounts,
    amount,
    setAmount: (amount: string) => form.set({ amount }),
    depositAllowed,
    isBusy: form.isBusy,
    /** What the exchange boxes say of the amount. */
    exchange: getDepositCurrencyExchangeDisplay(
      amount,
      channel?.min_pay,
      channel?.max_pay,
      !!account,
    ),
    canPay: !!channel && !!account && amount !== '' && isAllowed && depositAllowed,
    pay: form.submit,
    /** The sum of the member's deposits would pass what is allowed without a verified identity. */
    isOverLimit,
    closeLimit: () => setOverLimit(false),
    /** Back to how the screen was opened, with fresh balances. */
    reset() {
      form.reset();
      channels.reset();
      accounts.reset();
    },
  };
}

export type DepositForm = ReturnType<typeof useDepositForm>;
