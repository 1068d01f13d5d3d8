import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import type { Id } from '@/core/api/shapes';
import { publishQelSignal } from '@/core/api/smartCopyPublisherApi';
import { formatNumber } from '@/core/format/number';

import { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../../pieces/contentReview';
import { checkRatios } from '../../pieces/publish/ratios';
import { useReviewedForm } from '../../pieces/publish/useReviewedForm';
import type { NewAccount } from '../../pieces/publish/wizard/useAccountStep';

import { missingProfileTexts, profileTexts } from './profileTexts';
import { renewReleases } from './release';
import { checkSignal, depositsIn, NEW_SIGNAL, toNewSignal, type SignalValues } from './signalForm';

interface Published {
  name: string;
  /** The account that was opened for it. */
  account: { value: Id; server_id: Id; currency: string };
}

interface Publication extends SignalValues {
  /** What the first step has chosen. */
  account?: NewAccount;
}

const currencyOf = (account?: NewAccount): string => account?.currency_symbol ?? '';

/** A new signal, from its account to what the member reads once it is published. */
export function usePublishForm(editRate: string | undefined) {
  const { t } = useTranslation('qelRelease');
  const { t: errors } = useTranslation('qelRelease', { keyPrefix: 'stepTwoForm.errors' });
  const texts = profileTexts(t, editRate);
  const [published, setPublished] = useState<Published>();
  function depositText({ account }: Publication): string {
    const { min, max } = depositsIn(currencyOf(account));
    return errors('minimumDepositRange', { min: formatNumber(min), max: formatNumber(max) });
  }

  const review = useReviewedForm<Publication, Awaited<ReturnType<typeof publishQelSignal>>>({
    initial: NEW_SIGNAL,
    check: (values) => ({
      ...checkSignal(values, currencyOf(values.account), {
        ...missingProfileTexts(t),
        minimumDeposit: errors('enterMinimumDeposit'),
        depositRange: depositText(values),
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
    change: (values, result) => ({
      about: [t('release.title'), values.name],
      send: () => publishQelSignal(toNewSignal(values.account!, values, result)),
      missedText: t('release.success.title'),
      place: t('myRelease.title'),
      onDone(reply) {
        renewReleases();
        const { loginid, mt_server_id } = reply!.data;
        const currency = currencyOf(values.account);
        setPublished({
          name: values.name,
          account: { value: loginid, server_id: mt_server_id, currency },
        });
      },
      onUnanswered: renewReleases,
    }),
  });

  const { values, set } = review.form;
  const currency = currencyOf(values.account);
  return {
    review,
    texts,
    currency,
    depositText: depositText(values),
    published,
    chooseAccount(account: NewAccount): void {
      // The same figure would be a hundred times as much, or as little.
      const isSame = currencyOf(account) === currency;
      set({ account, ...(!isSame && { minimumDeposit: '' }) });
    },
  };
}

export type PublishFormState = ReturnType<typeof usePublishForm>['review']['form'];
