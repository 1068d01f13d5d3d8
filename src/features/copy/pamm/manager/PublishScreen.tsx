import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Card } from '@/components/widgets/Card';
import { getPammPictures, getPammServerList, getPammServerParams } from '@/core/api/pammPublishApi';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';

import { ProfileFields } from '../../pieces/publish/ProfileFields';
import { RatioFields } from '../../pieces/publish/RatioFields';
import { SignalType } from '../../pieces/publish/SignalType';
import { PublishWizard } from '../../pieces/publish/wizard/PublishWizard';
import type { AccountSources } from '../../pieces/publish/wizard/useAccountStep';

import { TermFields } from './TermFields';
import { usePublishForm } from './usePublishForm';

const SOURCES: AccountSources = {
  getServers: getPammServerList,
  getAccountChoices: getPammServerParams,
  product: '10',
};

/** Publishes a product on an account that is opened for it. */
export default function PublishPAMM() {
  const { t } = useTranslation('pamm');
  const { params } = useAppRoute('publishPamm');
  const { returnTo } = useAppNavigation();
  const { review, texts, published, setAccount } = usePublishForm(params.pamm_edit_rate);
  const { form } = review;
  const typeTexts = (type: 'social' | 'private') => ({
    label: t(`form.signalTypeOptions.${type}`),
    text: t(`form.signalInfo.descriptions.${type}`),
  });
  const enterRate = t('stepTwoForm.placeholders.enterInviterLevel');
  const leave = () => returnTo('releasePamm');

  return (
    <>
      <PublishWizard
        texts={{
          title: t('publishPAMM.title'),
          steps: [t('publishPAMM.steps.accountInfo'), t('publishPAMM.steps.pammInfo')],
          server: t('stepOneForm.labels.serverType'),
          type: t('stepOneForm.labels.accountType'),
          leverage: t('stepOneForm.labels.leverage'),
          currency: t('stepOneForm.labels.currency'),
          next: t('publishPAMM.buttons.continue'),
          publish: t('publishPAMM.buttons.confirmPublish'),
        }}
        sources={SOURCES}
        onAccount={setAccount}
        review={review}
        isPublished={published !== undefined}
      >
        <Card className="pb-0">
          <ProfileFields form={form} texts={texts} loadPhotos={getPammPictures}>
            <SignalType
              title={t('form.signalType')}
              texts={{ social: typeTexts('social'), private: typeTexts('private') }}
              value={form.values.isOvert}
              onChange={(isOvert) => form.set({ isOvert })}
            />
          </ProfileFields>
        </Card>
        <TermFields form={form} />
        <RatioFields
          form={form}
          texts={{
            sharers: {
              title: t('stepTwoForm.labels.sharerCommission'),
              heading: t('commissionInfo.sharer.title'),
              text: t('commissionInfo.sharer.description'),
            },
            inviters: {
              title: t('stepTwoForm.labels.inviterCommission'),
              heading: t('commissionInfo.inviter.title'),
              text: t('commissionInfo.inviter.description'),
            },
            shares: {
              share1: [t('subscriptionCustomers.commissionLevels.first'), enterRate],
              share2: [t('subscriptionCustomers.commissionLevels.second'), enterRate],
            },
            level: (level) => t('stepTwoForm.labels.inviterLevel', { level }),
            enterRate,
            add: t('stepTwoForm.labels.addNew'),
          }}
        />
      </PublishWizard>
      <ActionsheetSuccess
        isOpen={published !== undefined}
        title={t('publishPAMM.messages.publishSuccess')}
        label={`${t('publishPAMM.messages.publishSuccessMessage')}"${published}"`}
        leftButtonText={t('publishPAMM.buttons.view')}
        onCancel={leave}
        onConfirm={leave}
      />
    </>
  );
}
