import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { publishPamm } from '@/core/api/pammPublishApi';
import { appEvents } from '@/core/events';

import { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../../pieces/contentReview';
import { checkRatios } from '../../pieces/publish/ratios';
import { useReviewedForm } from '../../pieces/publish/useReviewedForm';
import type { NewAccount } from '../../pieces/publish/wizard/useAccountStep';

import { checkProduct, NEW_PRODUCT, toNewProduct, type ProductValues } from './productForm';
import { missingProfileTexts, profileTexts } from './profileTexts';

/** A new product, from its account to what the manager reads once it is published. */
export function usePublishForm(editRate: string | undefined) {
  const { t } = useTranslation('pamm');
  const { t: errors } = useTranslation('pamm', { keyPrefix: 'stepTwoForm.validation' });
  const texts = profileTexts(t, editRate);
  const [account, setAccount] = useState<NewAccount>();
  const [published, setPublished] = useState<string>();

  const review = useReviewedForm<ProductValues>({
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
    async send(values, result) {
      if (!account) return;
      // Without an answer the list tells best whether there is a new product.
      await publishPamm(toNewProduct(account, values, result)).finally(() =>
        appEvents.emit('PammPublish:refresh'),
      );
      setPublished(values.name);
    },
    missedText: t('publishPAMM.messages.publishSuccess'),
    place: t('releasePamm.title'),
  });

  return { review, texts, published, setAccount };
}

export type PublishFormState = ReturnType<typeof usePublishForm>['review']['form'];
