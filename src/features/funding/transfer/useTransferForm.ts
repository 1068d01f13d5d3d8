import { useState, type RefObject } from 'react';
import { useTranslation } from 'react-i18next';

import { useFieldErrors } from '@/components/forms/useFieldErrors';
import { FUNDING_SCENE } from '@/core/api/fundingApi';
import { transferMoney } from '@/core/api/transferApi';
import { withCode } from '@/core/format/money';
import { hasFundPassword } from '@/core/memberStatus';
import type { AccountParam, ParamsRead } from '@/core/navigation/routeParams';
import { useChangeEnd } from '@/shared/changes/useRecordChange';
import { useSubmission } from '@/shared/changes/useSubmission';
import { isWallet, type FundingAccountOption } from '@/shared/funding/fundingAccounts';
import type { FundPasswordRef } from '@/shared/funding/FundPasswordField';
import { renewBalances } from '@/shared/funding/renewBalances';
import { useFundingAccounts } from '@/shared/funding/useFundingAccounts';
import { useUnsettledOrders } from '@/shared/funding/useUnsettledOrders';
import { useAppSelector } from '@/store/hooks';
import { holdLogin } from '@/store/session';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { checkTransfer, type TransferField, type TransferForm } from './transferRules';
import { useReceiver } from './useReceiver';
import { useTransferTabs } from './useTransferTabs';

const EMPTY = { toaccount: '', toemail: '' };

/** A wallet is named without a server. */
const serverOf = (account: Pick<FundingAccountOption, 'type' | 'server_id'>) =>
  isWallet(account) ? undefined : account.server_id;

/** Money on its way out of one of the member's accounts, from the choice of both sides to the outcome. */
export function useTransferForm(
  { account, fromAccount }: ParamsRead<'transfer'>,
  fundPassword: RefObject<FundPasswordRef | null>,
) {
  const { t } = useTranslation('transfer');
  const [texts, setTexts] = useState({ ...EMPTY, amount: '', password: '' });
  const { errors, show, showAll } = useFieldErrors<TransferField>();

  const [isPasswordMissing, setPasswordMissing] = useState(false);
  const member = useAppSelector(selectUserInfo);

  const current = useAppSelector(selectDefaultAccount);
  // Another account may become the current one while the form is open.
  const [wanted] = useState<AccountParam | undefined>(() =>
    Number(fromAccount?.value) || !Number(current?.real) || !current
      ? fromAccount
      : { value: current.loginid, server_id: current.server_id },
  );
  const source = useFundingAccounts(FUNDING_SCENE.WITHDRAW, { wanted });
  const target = useFundingAccounts(FUNDING_SCENE.RECEIVE, { wanted: account, noAutoSelect: true });
  const orders = useUnsettledOrders(source.chosen);
  const receiver = useReceiver(texts.toaccount, texts.toemail);
  const tabs = useTransferTabs(() => {
    setTexts((texts) => ({ ...texts, ...EMPTY }));
    target.reset();
    showAll({});
  });
  const { isBusy, isChanging, send } = useSubmission('moneyOut');
  // Whoever has come back and filled in the same again shall read first that it has gone.
  useChangeEnd('moneyOut', (id) => {
    if (!isBusy && id === source.chosen?.value) fundPassword.current?.clear();
  });

  const { tab } = tabs;
  const form: TransferForm = { tab, source: source.chosen, target: target.chosen, ...texts };
  const check = (change: Partial<TransferForm> = {}) => checkTransfer({ ...form, ...change }, t);

  function change(name: keyof typeof texts, text: string): void {
    setTexts((texts) => ({ ...texts, [name]: text }));
    show(name);
  }

  function confirm(): void {
    receiver.setTyping(false);
    const found = check();
    fundPassword.current?.setError(found.password ?? '');
    if (!showAll(found)) return;
    if (tab === '2' && receiver.hasFailed) receiver.reload();
    const from = source.chosen;
    const to = tab === '1' ? target.chosen : receiver.receiver;
    if (!from?.loginid || !to?.loginid) return;
    const transfer = {
      from_loginid: from.loginid,
      from_server_id: serverOf(from),
      to_loginid: to.loginid,
      to_server_id: serverOf(to),
      to_email: tab === '2' ? texts.toemail : undefined,
      amount: texts.amount,
    };
    void send(from.value, {
      about: [t('transfer.title'), withCode(texts.amount, from.currency)],
      async send() {
        const isTheirs = holdLogin();
        const checked = await fundPassword.current?.check();
        // Whoever has left by now has confirmed it all the same, and hears from the transfer itself.
        const password = fundPassword.current ? checked : texts.password;
        if (!password || !isTheirs()) return false;
        return transferMoney({ ...transfer, password }).finally(() =>
          fundPassword.current?.clear(),
        );
      },
      doneText: t('transfer.messages.transferSuccess'),
      onDone: renewBalances,
      onUnanswered: renewBalances,
    });
  }

  return {
    tabs,
    source: {
      ...source,
      pick(option: FundingAccountOption | null) {
        source.pick(option);
        // The same figure would be a hundred times as much, or as little.
        if (option?.currency !== source.chosen?.currency) change('amount', '');
        show('source');
        const { targetAccountId } = check({ source: option ?? undefined });
        show('targetAccountId', target.chosen && targetAccountId);
      },
    },
    target: {
      ...target,
      pick(option: FundingAccountOption | null) {
        target.pick(option);
        show('targetAccountId', check({ target: option ?? undefined }).targetAccountId);
      },
    },
    orders,
    receiver,
    texts,
    errors,
    isBusy,
    /** Nothing can be sent yet. */
    isWaiting: isBusy || isChanging(source.chosen?.value) || receiver.isLooking,
    isBlocked: orders.isAsking || orders.hasOrders || (tabs.isBarred && tab === '2'),
    setAmount: (amount: string) => change('amount', amount),
    setPassword: (password: string) => change('password', password),
    /** The member has come to the fund password and has none. */
    isPasswordMissing,
    startPassword: () => setPasswordMissing(!hasFundPassword(member)),
    closePasswordNotice: () => setPasswordMissing(false),
    /** What a field that names the receiver needs. */
    receiverField: (name: keyof typeof EMPTY) => ({
      value: texts[name],
      error: errors[name],
      isLocked: isBusy,
      onChangeText(text: string) {
        receiver.setTyping(true);
        change(name, text);
      },
      onBlur() {
        receiver.setTyping(false);
        show(name, check()[name]);
      },
    }),
    confirm,
  };
}

export type TransferFormState = ReturnType<typeof useTransferForm>;
