import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { readDecimal } from '@/components/forms/decimalText';
import type { FundingScene } from '@/core/api/fundingApi';
import { appEvents } from '@/core/events';
import { Toast } from '@/core/toast';
import type { About } from '@/shared/changes/tellFailure';
import { useRecordChange } from '@/shared/changes/useRecordChange';
import type { FundingAccountOption } from '@/shared/funding/fundingAccounts';
import type { FundPasswordRef } from '@/shared/funding/FundPasswordField';
import { renewBalances } from '@/shared/funding/renewBalances';
import { useCurrencyExchange } from '@/shared/funding/useCurrencyExchange';
import { useFundingAccounts } from '@/shared/funding/useFundingAccounts';

import { isWhole } from '../../pieces/money/fundPassword';

interface MoneyOptions {
  /** Which accounts can be chosen. */
  scene: FundingScene;
  /** What the money is for. It moves there once at a time, whichever sheet has asked. */
  subject: string;
  /** The product's. */
  currency?: string;
  /** Closes the sheet. */
  onClose: () => void;
  /** Stands in for what is typed. */
  wholeAmount?: string;
  /** Why the amount can't be sent. */
  explain: (
    amount: string,
    payer?: Pick<FundingAccountOption, 'balance'> & { exchangeRate: number },
  ) => string | undefined;
  /** Has the amount explained while it is typed. */
  explainsEarly?: boolean;
  send: (amount: number, password: string, account: FundingAccountOption) => Promise<unknown>;
  about: About;
  texts: Record<'noPassword' | 'shortPassword' | 'noAccount' | 'done' | 'refused', string>;
}

/** Money between an account of the member's and a product. */
export function usePammMoney({
  scene,
  subject,
  currency,
  onClose,
  wholeAmount,
  explain,
  explainsEarly = false,
  send,
  about,
  texts,
}: MoneyOptions) {
  const accounts = useFundingAccounts(scene);
  const { chosen } = accounts;
  const [typed, setAmount] = useState('');
  const amount = wholeAmount ?? typed;
  const [password, setPassword] = useState('');
  const [isChecked, setChecked] = useState(false);
  const fundPassword = useRef<FundPasswordRef>(null);
  const { t } = useTranslation('pamm');
  const { isChanging, change } = useRecordChange('pammMoney');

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
    isBusy: isChanging(subject),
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
      fundPassword.current?.setError(isWhole(password) ? '' : missing);
      if (fault || !isWhole(password)) return;
      if (!chosen) return Toast.error(texts.noAccount);
      const finish = () => {
        onClose();
        renewBalances();
      };
      void change(subject, {
        about,
        send: () => send(sum, password, chosen),
        doneText: texts.done,
        refused: texts.refused,
        place: t('subscribePamm.tabs.subscribe'),
        onDone: finish,
        onUnanswered() {
          finish();
          appEvents.emit('pammMoney:unanswered');
        },
      });
    },
  };
}

export type PammMoney = ReturnType<typeof usePammMoney>;
