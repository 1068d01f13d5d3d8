import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import type { SubtractPlusRef } from '@/components/forms/DecimalStepper';
import { useForm } from '@/components/forms/useForm';
import { useLoaded } from '@/components/lists/useLoaded';
import type { FollowAccount } from '@/core/api/accountApi';
import { appEvents } from '@/core/events';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { useSubmission } from '@/shared/changes/useSubmission';
import { renewBalances } from '@/shared/funding/renewBalances';

import { useFollowAccounts } from '../accounts/useFollowAccounts';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import {
  checkCopyForm,
  chooseAccount,
  runningAccount,
  startCopyForm,
  toCopySettings,
} from './copyForm';
import { priceOf } from './terms';
import { useTerms } from './useTerms';

/** Setting a copy up, or changing one, from the signal to the request. */
export function useCopySetup(product: TwinProduct) {
  const { api, routes, editMode, events, followType } = product;
  const { detailData: handedOn, referrer_code, type } = useAppRoute(routes.setup).params;
  const isEdit = type === editMode;
  const t = useTwinText(product, 'setup');
  const { t: common } = useTranslation();
  const { t: detail } = useTranslation('originDetail');
  const copies = useTwinText(product, 'copies');
  const { signal_id } = handedOn;
  const id = isEdit ? handedOn.copy_id! : signal_id;
  // Another account can copy the same signal: a form that was opened for it stays when this one has begun.
  const submission = useSubmission(`${isEdit ? 'copyEdit' : 'copyStart'}/${followType}`, {
    subject: isEdit ? id : undefined,
  });
  const isBusy = submission.isBusy || submission.isChanging(id);

  const signalSymbols = useLoaded([signal_id], ([signal_id]) =>
    api.getSignalSourceSymbols({ signal_id }),
  );
  const offered = signalSymbols.data ?? [];

  const multiplier = useRef<SubtractPlusRef>(null);
  const [step, setStep] = useState<'form' | 'rules' | 'password'>('form');
  const [outcome, setOutcome] = useState<string>();
  /** The price that stood in the form when it was confirmed. */
  const [agreed, setAgreed] = useState<string>();
  const form = useForm({
    initial: startCopyForm(handedOn, isEdit, product.setup.hasMoneyLimits),
    check: (form) =>
      checkCopyForm({
        form,
        account: accounts.chosen,
        symbols: form.symbols ?? offered,
        texts: {
          account: t('validation.selectAccount'),
          symbols: t('validation.selectSymbols'),
          subscription: detail('subscription.choosePeriod'),
          times: t('validation.multiplierTooLow'),
          takeProfit: detail('thisPlatform.validation.enterTPAmount'),
          stopLoss: detail('thisPlatform.validation.enterSLAmount'),
          agrees: common('agreement.pleaseAgree'),
        },
      }),
    isResting: isBusy,
    async submit(form) {
      return priceOf(signal, form);
    },
    onDone(price) {
      setAgreed(price);
      setStep('rules');
    },
  });

  // A copy that runs is paid for already.
  const isPaid = !isEdit || form.values.prolongs;
  const { signal, stillCosts } = useTerms(product, {
    handedOn,
    isEdit,
    isPaid,
    onChanged: () => setStep('form'),
  });

  const accounts = useFollowAccounts({
    sources: product.setup.accountSources,
    use: 'follow',
    picked: form.values.account,
    running: isEdit ? runningAccount(handedOn) : undefined,
  });
  const account = accounts.chosen;
  const accountKey = account
    ? ([account.server_name, account.loginid, account.mt_type] as const)
    : null;
  const suffixes = useLoaded(accountKey, ([server, loginid]) =>
    api.getFollowSymbolSuffixs({ server, loginid }),
  );
  const { data: accountSymbols = [] } = useLoaded(accountKey, ([server_name, loginid, mt_type]) =>
    api.getMySymbolList({ server_name, loginid, mt_type }),
  );

  function renew(): void {
    renewBalances();
    appEvents.emit(events.copies);
  }

  return {
    signal,
    isEdit,
    accounts,
    pickAccount: (picked: FollowAccount) => form.set(chooseAccount(form.values, picked, account)),
    form,
    /** The names that count as chosen. */
    symbols: form.values.symbols ?? offered,
    offered,
    signalSymbols,
    suffixes: suffixes.data,
    accountSymbols,
    multiplier,
    step,
    setStep,
    next(): void {
      multiplier.current?.settle();
      form.submit();
    },
    isSending: submission.isBusy,
    isBusy,
    async confirm(fund_password: string): Promise<void> {
      const settings = {
        ...toCopySettings(form.values, {
          isEdit,
          account: account!,
          offered,
          accountSymbols,
          inviteCode: referrer_code,
        }),
        fund_password,
      };
      const doneText = t('messages.successMessage', {
        action: t(isEdit ? 'messages.edit' : 'messages.follow'),
        signalName: signal.signal_name,
        multiplier: (Number(form.values.times) * 100).toFixed(2),
      });
      const isDone = await submission.send(id, {
        about: [t(isEdit ? 'titleEdit' : 'title'), signal.signal_name],
        async send() {
          if (isPaid && !(await stillCosts(agreed, form.values))) return false;
          return isEdit
            ? api.getEditCopy({ ...settings, copy_id: id })
            : api.getSubCopy({ ...settings, signal_id });
        },
        missedText: doneText,
        // Whoever copies twice because an answer was lost pays and trades twice.
        place: copies('title'),
        onDone: renew,
        onUnanswered() {
          setStep('form');
          renew();
        },
      });
      if (!isDone) return;
      setStep('form');
      setOutcome(doneText);
    },
    /** What has been done. */
    outcome,
  };
}
