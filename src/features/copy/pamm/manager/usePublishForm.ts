import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { publishPamm } from '@/core/api/pammPublishApi';

import { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../../pieces/contentReview';
import { checkRatios } from '../../pieces/publish/ratios';
import { useReviewedForm } from '../../pieces/publish/useReviewedForm';
import type { NewAccount } from '../../pieces/publish/wizard/useAccountStep';

import { checkProduct, NEW_PRODUCT, toNewProduct, type ProductValues } from './productForm';
import { renewProducts } from './products';
import { missingProfileTexts, profileTexts } from './profileTexts';

interface Publication extends ProductValues {
  /** What the first step has chosen. */
  account?: NewAccount;
}

/** A new product, from its account to what the manager reads once it is published. */
export function usePublishForm(editRate: string | undefined) {
  const { t } = useTranslation('pamm');
  const { t: errors } = useTranslation('pamm', { keyPrefix: 'stepTwoForm.validation' });
  const texts = profileTexts(t, editRate);
  const [published, setPublished] = useState<string>();

  const review = useReviewedForm<Publication>({
    initial: NEW_PRODUCT,
    check: (values) => ({
      ...checkProduct(values, {
        ...missingProfileTexts(t),
        performanceFee: errors('profitShareRequired'),
        performanceRange: errors('profitShareRange'),
        managementRange: errors('managementFeeRange'),
        cycle: errors('settlementPeriodRequired'),
      }),
      ...checkRatios(
        values,
        {
          total: errors('totalCommissionRange'),
          range: errors('sharerLevelRange'),
          oneShare: errors('sharerLevelRequired'),
          missing: errors('inviterLevelRequired'),
        },
        { allowsGaps: true },
      ),
    }),
    scene: 'pamm',
    keys: FOLLOW_TRADE_CHECK_CONTENT_KEYS.pamm,
    titles: texts,
    change: (values, result) => ({
      about: [t('publishPAMM.title'), values.name],
      send: () => publishPamm(toNewProduct(values.account!, values, result)),
      missedText: t('publishPAMM.messages.publishSuccess'),
      place: t('releasePamm.title'),
      onDone() {
        renewProducts();
        setPublished(values.name);
      },
      onUnanswered: renewProducts,
    }),
  });

  return {
    review,
    texts,
    published,
    setAccount: (account: NewAccount) => review.form.set({ account }),
  };
}

export type PublishFormState = ReturnType<typeof usePublishForm>['review']['form'];
