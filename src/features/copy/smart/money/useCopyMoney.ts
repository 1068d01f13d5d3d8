import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { readDecimal } from '@/components/forms/decimalText';
import { useForm } from '@/components/forms/useForm';
import { useLoaded } from '@/components/lists/useLoaded';
import { getMainAccount } from '@/core/api/assetsApi';
import type { Id } from '@/core/api/shapes';
import { getQelCopyDetail } from '@/core/api/smartCopySignalsApi';
import { Toast } from '@/core/toast';
import type { FundPasswordRef } from '@/shared/funding/FundPasswordField';

import { checkCopyAmount, toLimits } from './copyAmount';
import { announceCopyChange, isWhole, tellCopyFailure } from './fundPassword';

interface CopyMoneyOptions {
  /** The signal's. */
  uuid: Id;
  /** Asks for the digits of the fund password that are missing. */
  passwordText: string;
  /** The amount is in the signal's currency. */
  send: (amount: number, fund_password: string) => Promise<unknown>;
  onDone: (amount: number) => void;
  /** What a member reads of it who has left the sheet's screen meanwhile. */
  doneText: (amount: number) => string;
  /** The money may have gone, and must not go again: the member has been sent to look. */
  onUnknown: () => void;
}

/** Money on its way from the wallet to a copy, within what wallet and signal allow by now. */
export function useCopyMoney({
  uuid,
  passwordText,
  send,
  onDone,
  doneText,
  onUnknown,
}: CopyMoneyOptions) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'startCopy.errors' });
  const { t: common } = useTranslation();
  const fundPassword = useRef<FundPasswordRef>(null);
  const limits = useLoaded([uuid], async ([uuid]) => {
    const [signal, account] = await Promise.all([getQelCopyDetail({ uuid }), getMainAccount()]);
    return { data: toLimits(signal.data, account.data?.main_account?.total) };
  });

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
    async submit({ amount, password }) {
      const sum = readDecimal(amount)!.toNumber();
      await announceCopyChange(send(sum, password));
      return sum;
    },
    onDone,
    onMissed: (amount) => Toast.success(doneText(amount)),
    onFailure: (failure) => tellCopyFailure(failure, onUnknown),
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
