import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Card } from '@/components/widgets/Card';
import { getQelAccountChoices, getQelServers } from '@/core/api/smartCopyPublisherApi';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';

import { ProfileFields } from '../../pieces/publish/ProfileFields';
import { RatioFields } from '../../pieces/publish/RatioFields';
import { PublishWizard } from '../../pieces/publish/wizard/PublishWizard';
import type { AccountSources } from '../../pieces/publish/wizard/useAccountStep';

import { presetCurrency } from './signalForm';
import { SmartSignalType } from './SmartSignalType';
import { TermFields } from './TermFields';
import { usePublishForm } from './usePublishForm';

const SOURCES: AccountSources = {
  getServers: getQelServers,
  getAccountChoices: getQelAccountChoices,
  product: '9',
  currencyOf: presetCurrency,
};

/** Publishes a signal on an account that is opened for it. */
export default function Release() {
  const { t } = useTranslation('qelRelease');
  const { params } = useAppRoute('qelRelease');
  const { returnTo, confirmDeposit } = useAppNavigation();
  const { review, texts, currency, depositText, published, chooseAccount } = usePublishForm(
    params.qel_edit_rate,
  );
  const { form } = review;
  const { values, set } = form;
  const enterRate = t('stepTwoForm.placeholders.enterInviterLevel');

  return (
    <>
      <PublishWizard
        texts={{
          title: t('release.title'),
          steps: [t('release.steps.accountInfo'), t('release.steps.signalInfo')],
          server: t('stepOneForm.titles.serverType'),
          type: t('stepOneForm.titles.accountType'),
          leverage: t('stepOneForm.titles.leverage'),
          currency: t('stepOneForm.titles.currency'),
          next: t('release.buttons.next'),
          publish: t('release.buttons.continue'),
        }}
        sources={SOURCES}
        onAccount={chooseAccount}
        review={review}
        isPublished={published !== undefined}
      >
        <Card className="pb-0">
          <ProfileFields form={form} texts={texts}>
            <SmartSignalType value={values.isOvert} onChange={(isOvert) => set({ isOvert })} />
          </ProfileFields>
        </Card>
        <TermFields form={form} currency={currency} depositText={depositText} />
        <RatioFields
          form={form}
          texts={{
            sharers: {
              title: t('stepTwoForm.titles.sharerCommission'),
              heading: t('commissionInfo.sharer.title'),
              text: t('commissionInfo.sharer.description'),
            },
            inviters: {
              title: t('stepTwoForm.titles.inviterCommission'),
              heading: t('commissionInfo.inviter.title'),
              text: t('commissionInfo.inviter.description'),
            },
            shares: {
              share1: [t('levels.level1'), enterRate],
              share2: [t('levels.level2'), enterRate],
            },
            level: (level) => `${level} ${t('stepTwoForm.labels.levelInviter')}`,
            enterRate,
            add: t('stepTwoForm.labels.addNew'),
          }}
        />
      </PublishWizard>
      <ActionsheetSuccess
        isOpen={published !== undefined}
        title={t('release.success.title')}
        label={t('release.success.message', { signalName: published?.name })}
        leftButtonText={t('release.buttons.view')}
        rightButtonText={t('release.buttons.deposit')}
        onCancel={() => returnTo('qelMyRelease')}
        // In place of the form, so that the way back leads to the list.
        onConfirm={() => confirmDeposit({ account: published?.account }, true)}
      />
    </>
  );
}
