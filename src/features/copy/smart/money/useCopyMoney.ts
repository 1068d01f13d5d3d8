import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { readDecimal } from '@/components/forms/decimalText';
import { useForm } from '@/components/forms/useForm';
import { useLoaded } from '@/components/lists/useLoaded';
import { getMainAccount } from '@/core/api/assetsApi';
import type { Id } from '@/core/api/shapes';
import { getQelCopyDetail } from '@/core/api/smartCopySignalsApi';
import { appEvents } from '@/core/events';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import type { About } from '@/shared/changes/tellFailure';
import { useRecordChange } from '@/shared/changes/useRecordChange';
import type { FundPasswordRef } from '@/shared/funding/FundPasswordField';
import { renewBalances } from '@/shared/funding/renewBalances';

import { isWhole } from '../../pieces/money/fundPassword';

import { checkCopyAmount, toLimits } from './copyAmount';

interface CopyMoneyOptions {
  /** The signal's. */
  uuid: Id;
  about: About;
  /** Asks for the digits of the fund password that are missing. */
  passwordText: string;
  /** The amount is in the signal's currency. */
  send: (amount: number, fund_password: string) => Promise<unknown>;
  /** Closes the sheet. */
  onClose: () => void;
  onDone: (amount: number) => void;
  /** What a member reads of it who has left the sheet meanwhile. */
  missedText: (amount: number) => string;
}

/** After money has moved between the wallet and a copy, or may have. */
export function renewCopies(): void {
  renewBalances();
  appEvents.emit('qelSubscription:refresh');
}

/** Money on its way from the wallet to a copy, within what wallet and signal allow by now. */
export function useCopyMoney({
  uuid,
  about,
  passwordText,
  send,
  onClose,
  onDone,
  missedText,
}: CopyMoneyOptions) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'startCopy.errors' });
  const { t: common } = useTranslation();
  const { t: copies } = useTranslation('qelMyCopy');
  const { isChanging, change } = useRecordChange('smartCopyMoney');
  const fundPassword = useRef<FundPasswordRef>(null);
  const limits = useLoaded([uuid], async ([uuid]) => {
    const [signal, account] = await Promise.all([getQelCopyDetail({ uuid }), getMainAccount()]);
    if (!signal.data) throw new Error('There is no such signal');
    return { data: toLimits(signal.data, account.data.main_account.total) };
  });
  // This sheet may have been opened while the payment of another was on its way.
  useAppEvent('money:moved', limits.refresh);

  const explain = (amount: string): string | undefined => {
    const fault = limits.data && checkCopyAmount(amount, limits.data);
    return fault && t(fault.reason, fault.values);
  };
  const form = useForm({
    initial: { amount: '', password: '', agrees: true },
    check: ({ amount, password, agrees }) => ({
      amount: explain(amount),
      password: isWhole(password) ? undefined : passwordText,
      agrees: agrees ? undefined : common('agreement.pleaseAgree'),
    }),
    isResting: isChanging(uuid),
    async submit({ amount, password }) {
      const sum = readDecimal(amount)!.toNumber();
      const isPaid = await change(uuid, {
        about,
        send: () => send(sum, password),
        missedText: missedText(sum),
        place: copies('myCopy'),
        onDone: renewCopies,
        onUnanswered() {
          onClose();
          renewCopies();
        },
      });
      return isPaid && sum;
    },
    onDone(sum) {
      onClose();
      onDone(sum);
    },
  });

  return {
    ...form,
    limits,
    fundPassword,
    setAmount(amount: string): void {
      form.set({ amount });
      form.showError('amount', explain(amount));
    },
    submit(): void {
      fundPassword.current?.setError(isWhole(form.values.password) ? '' : passwordText);
      form.submit();
    },
  };
}

export type CopyMoney = ReturnType<typeof useCopyMoney>;
