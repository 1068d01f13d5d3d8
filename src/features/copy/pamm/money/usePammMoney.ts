import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { readDecimal } from '@/components/forms/decimalText';
import type { FundingScene } from '@/core/api/fundingApi';
import { Toast } from '@/core/toast';
import type { FundingAccountOption } from '@/shared/funding/fundingAccounts';
import type { FundPasswordRef } from '@/shared/funding/FundPasswordField';
import { useCurrencyExchange } from '@/shared/funding/useCurrencyExchange';
import { useFundingAccounts } from '@/shared/funding/useFundingAccounts';

import { usePayment, type PaymentSheet } from './usePayment';

const DIGITS = 6;

interface MoneyOptions {
  /** Which accounts can be chosen. */
  scene: FundingScene;
  /** What the money is for. */
  subject: string;
  /** The product's. */
  currency?: string;
  sheet: PaymentSheet;
  initialAmount?: string;
  /** Why the amount can't be sent. */
  explain: (
    amount: string,
    payer?: Pick<FundingAccountOption, 'balance'> & { exchangeRate: number },
  ) => string | undefined;
  /** Has the amount explained while it is typed. */
  explainsEarly?: boolean;
  send: (amount: number, password: string, account: FundingAccountOption) => Promise<unknown>;
  texts: Record<'noPassword' | 'shortPassword' | 'noAccount' | 'done' | 'refused', string>;
}

/** Money between an account of the member's and a product. */
export function usePammMoney({
  scene,
  subject,
  currency,
  sheet,
  initialAmount = '',
  explain,
  explainsEarly = false,
  send,
  texts,
}: MoneyOptions) {
  const accounts = useFundingAccounts(scene);
  const { chosen } = accounts;
  const [amount, setAmount] = useState(initialAmount);
  const [password, setPassword] = useState('');
  const [isChecked, setChecked] = useState(false);
  const fundPassword = useRef<FundPasswordRef>(null);
  const { isBusy, isMoneyMoving, pay } = usePayment(subject, sheet);

  // This sheet may have been opened while the payment of another was on its way.
  const refreshBalances = useEffectEvent(() => {
    if (sheet.isOpen) void accounts.refresh();
  });
  useEffect(() => {
    if (isMoneyMoving) return () => refreshBalances();
  }, [isMoneyMoving]);

  const sum = readDecimal(amount)?.toNumber() ?? 0;
  const exchange = { amount: sum, fromCurrency: currency, toCurrency: chosen?.currency };
  const quote = useCurrencyExchange(exchange);
  const payer = chosen && { balance: chosen.balance, exchangeRate: quote.exchangeRate };
  // The rate may come, and change what is wrong, after the amount.
  const fault = explain(amount, payer);

  return {
    accounts,
    payer,
    amount,
    amountError: isChecked && fault ? { text: fault } : undefined,
    exchange: { ...exchange, quote },
    fundPassword,
    isBusy,
    setPassword,
    setAmount(text: string): void {
      setAmount(text);
      if (explainsEarly) setChecked(true);
    },
    /** Takes back what has been filled in. */
    clear(): void {
      setAmount('');
      setPassword('');
      setChecked(false);
      fundPassword.current?.clear();
    },
    submit(): void {
      setChecked(true);
      const missing = password ? texts.shortPassword : texts.noPassword;
      const isWhole = password.length === DIGITS;
      fundPassword.current?.setError(isWhole ? '' : missing);
      if (fault || !isWhole) return;
      if (!chosen) return Toast.error(texts.noAccount);
      void pay({
        send: () => send(sum, password, chosen),
        doneText: texts.done,
        refusedText: texts.refused,
      });
    },
  };
}

export type PammMoney = ReturnType<typeof usePammMoney>;
