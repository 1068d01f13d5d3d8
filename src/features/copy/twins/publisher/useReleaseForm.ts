import { appEvents } from '@/core/events';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../../pieces/contentReview';
import { checkRatios } from '../../pieces/publish/ratios';
import { useReviewedForm } from '../../pieces/publish/useReviewedForm';
import { useFollowAccounts } from '../accounts/useFollowAccounts';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { findMissing, NEW_RELEASE, toNewSignal, type ReleaseValues } from './newRelease';
import { missingProfileTexts, profileTexts } from './profileTexts';

/** A new signal, from the account that it shows to its review. */
export function useReleaseForm(product: TwinProduct) {
  const t = useTwinText(product, 'releases');
  const { params } = useAppRoute(product.routes.releaseForm);
  const { api, events, releases, reviewScene, setup } = product;
  const texts = profileTexts(t, params?.follow_edit_rate);
  const renew = () => appEvents.emit(events.releases);

  const review = useReviewedForm<ReleaseValues>({
    initial: NEW_RELEASE,
    check: (values) => ({
      ...findMissing(values, {
        account: t('form.validation.selectAccount'),
        ...missingProfileTexts(t),
        fee: t('form.placeholders.enterMonthlyFee'),
        season_fee: t('form.placeholders.enterQuarterlyFee'),
        half_year_fee: t('form.placeholders.enterHalfYearFee'),
        year_fee: t('form.placeholders.enterYearlyFee'),
      }),
      ...checkRatios(values, {
        total: t('form.validation.totalCommissionRange'),
        range: t('form.validation.enterValue1To50Range'),
        oneShare: t('form.validation.atLeastOneShareRatio'),
        missing: t('form.placeholders.enterValue1To50'),
      }),
    }),
    scene: reviewScene,
    keys: FOLLOW_TRADE_CHECK_CONTENT_KEYS[releases.reviewKeys.release],
    titles: texts,
    change: (values, result) => ({
      about: [t('labels.publishSignal'), values.name],
      send: () => api.publishSignal(toNewSignal(values, result)),
      doneText: t('details.publishSuccessLabel', { name: values.name }),
      place: t('tabs.myRelease'),
      onDone: renew,
      onUnanswered: renew,
    }),
  });

  const accounts = useFollowAccounts({
    sources: setup.accountSources,
    use: 'single',
    picked: review.form.values.account,
  });
  return { review, accounts, texts };
}

export type ReleaseFormState = ReturnType<typeof useReleaseForm>['review']['form'];
