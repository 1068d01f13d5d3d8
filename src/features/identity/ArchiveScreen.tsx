import { useTranslation } from 'react-i18next';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { KeyboardWrapper } from '@/components/page/KeyboardWrapper';
import { Page } from '@/components/page/Page';
import { Loading } from '@/components/widgets/Loading';

import { KycAuthWebViewSheet } from './KycAuthWebViewSheet';
import { KycStatusTabBar } from './KycStatusTabBar';
import { RefreshHint } from './RefreshHint';
import { StepBody } from './StepBody';
import { StepFooter } from './StepFooter';
import { useIdentity } from './useIdentity';

/** The steps in which a member proves who they are. */
export default function ArchiveScreen() {
  const { t } = useTranslation('kyc');
  const identity = useIdentity();
  const { tabs, index, view, footer, sheet, isBusy, hasFailed } = identity;
  const isReady = !isBusy && !hasFailed;
  return (
    <Page
      title={t('archive.profile')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <KeyboardWrapper
        footer={
          isReady &&
          footer && (
            <StepFooter {...footer}>
              {identity.isRepeatable && view !== 'panel' && (
                <RefreshHint refresh={identity.refresh} />
              )}
            </StepFooter>
          )
        }
      >
        <KycStatusTabBar tabs={tabs} activeTab={index} onTabChange={identity.handleTabChange} />
        {isBusy && <Loading />}
        {!isBusy && hasFailed && <LoadFailedView onRetry={identity.reload} />}
        {isReady && <StepBody identity={identity} />}
      </KeyboardWrapper>
      <KycAuthWebViewSheet page={sheet.page} onClose={sheet.close} />
    </Page>
  );
}
