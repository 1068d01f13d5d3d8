import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import type { Id } from '@/core/api/shapes';
import { publishQelSignal } from '@/core/api/smartCopyPublisherApi';
import { appEvents } from '@/core/events';
import { formatNumber } from '@/core/format/number';

import { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../../pieces/contentReview';
import { checkRatios } from '../../pieces/publish/ratios';
import { useReviewedForm } from '../../pieces/publish/useReviewedForm';
import type { NewAccount } from '../../pieces/publish/wizard/useAccountStep';

import { missingProfileTexts, profileTexts } from './profileTexts';
import { checkSignal, depositsIn, NEW_SIGNAL, toNewSignal, type SignalValues } from './signalForm';

interface Published {
  name: string;
  /** The account that was opened for it. */
  account: { value: Id; server_id: Id; currency: string };
}

/** A new signal, from its account to what the member reads once it is published. */
export function usePublishForm(editRate: string | undefined) {
  const { t } = useTranslation('qelRelease');
  const { t: errors } = useTranslation('qelRelease', { keyPrefix: 'stepTwoForm.errors' });
  const texts = profileTexts(t, editRate);
  const [account, setAccount] = useState<NewAccount>();
  const [published, setPublished] = useState<Published>();
  const currency = account?.currency_symbol ?? '';
  const deposits = depositsIn(currency);
  const depositText = errors('minimumDepositRange', {
    min: formatNumber(deposits.min),
    max: formatNumber(deposits.max),
  });

  const review = useReviewedForm<SignalValues>({
    initial: NEW_SIGNAL,
    check: (values) => ({
      ...checkSignal(values, currency, {
        ...missingProfileTexts(t),
        minimumDeposit: errors('enterMinimumDeposit'),
        depositRange: depositText,
        fee: errors('enterProfitShare'),
        feeRange: errors('enterProfitShareRange'),
        periodLength: errors('selectSettlementPeriod'),
      }),
      ...checkRatios(values, {
        total: errors('totalCommissionRange'),
        range: errors('enterInviterLevelRange'),
        oneShare: errors('sharerLevelRequired'),
        missing: errors('enterInviterLevel'),
      }),
    }),
    scene: 'intelligent_follow',
    keys: FOLLOW_TRADE_CHECK_CONTENT_KEYS.intelligent,
    titles: texts,
    async send(values, result) {
      if (!account) return;
      // Without an answer the list tells best whether there is a new signal.
      const { data } = await publishQelSignal(toNewSignal(account, values, result)).finally(() =>
        appEvents.emit('qelRelease:refresh'),
      );
      const { loginid, mt_server_id } = data;
      setPublished({
        name: values.name,
        account: { value: loginid, server_id: mt_server_id, currency },
      });
    },
    missedText: t('release.success.title'),
    place: t('myRelease.title'),
  });

  return {
    review,
    texts,
    currency,
    depositText,
    published,
    chooseAccount(next: NewAccount): void {
      // The same figure would be a hundred times as much, or as little.
      if (next.currency_symbol !== currency) review.form.set({ minimumDeposit: '' });
      setAccount(next);
    },
  };
}

export type PublishFormState = ReturnType<typeof usePublishForm>['review']['form'];
