import { Field } from '@/components/forms/Field';
import { Card, CardHeader } from '@/components/widgets/Card';
import { ReviewBand } from '@/components/widgets/ReviewBand';

import { ProfileFields } from '../../pieces/publish/ProfileFields';
import { RatioFields } from '../../pieces/publish/RatioFields';
import { ReviewedFormPage } from '../../pieces/publish/ReviewedFormPage';
import { SignalType } from '../../pieces/publish/SignalType';
import { SignalAccountSelector } from '../accounts/SignalAccountSelector';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { PriceFields } from './PriceFields';
import { useReleaseForm } from './useReleaseForm';

/** Offers one of the member's accounts to be copied. */
export function ReleaseForm({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'releases');
  const { review, accounts, texts } = useReleaseForm(product);
  const { form } = review;
  const { values, errors, set } = form;
  return (
    <ReviewedFormPage
      title={t('labels.publishSignal')}
      banner={<ReviewBand tone="neutral">{t('editSignalScreen.hints.sensitiveReview')}</ReviewBand>}
      submitText={t('details.confirmPublish')}
      onSubmit={form.submit}
      review={review}
    >
      <Card className="pb-0">
        <Field title={t('form.signalAccount')} error={errors.account}>
          <SignalAccountSelector
            accounts={accounts}
            title={t('form.signalAccount')}
            placeholder={t('form.placeholders.selectAccount')}
            onPick={(account) => set({ account })}
            hasError={Boolean(errors.account)}
          />
        </Field>
        <ProfileFields form={form} texts={texts}>
          <SignalType
            title={t('form.signalType')}
            texts={{
              social: {
                label: t('form.signalTypeOptions.social'),
                text: t('form.signalInfo.descriptions.social'),
              },
              private: {
                label: t('form.signalTypeOptions.private'),
                text: t('form.signalInfo.descriptions.private'),
              },
            }}
            value={values.isOvert}
            onChange={(isOvert) => set({ isOvert })}
          />
        </ProfileFields>
      </Card>
      <Card>
        <CardHeader title={t('form.subscriptionFee')} showBorder={false} className="pb-1" />
        <PriceFields form={form} t={t} />
      </Card>
      <RatioFields
        form={form}
        texts={{
          sharers: {
            title: t('form.shareCommission'),
            heading: t('commissionInfo.sharer.title'),
            text: t('commissionInfo.sharer.description'),
          },
          inviters: {
            title: t('form.inviteCommission'),
            heading: t('commissionInfo.inviter.title'),
            text: t('commissionInfo.inviter.description'),
          },
          shares: {
            share1: [t('form.level1ShareRatio'), t('form.placeholders.enterLevel1ShareRatio')],
            share2: [t('form.level2ShareRatio'), t('form.placeholders.enterLevel2ShareRatio')],
          },
          level: (level) => t('form.inviterLevel', { level }),
          enterRate: t('form.placeholders.enterValue1To50'),
          add: t('form.addNew'),
        }}
      />
    </ReviewedFormPage>
  );
}
