import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { Footer } from '@/components/page/Footer';
import { MembersOnly } from '@/components/page/MembersOnly';
import { Page } from '@/components/page/Page';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { useGate } from '../../pieces/gate/useGate';

import { ReleaseList } from './ReleaseList';
import { useReleases } from './useReleases';

const TABS = [
  { key: 'ongoing', count: 'count_status_1' },
  { key: 'archived', count: 'count_status_2' },
] as const;

/** The signals that the member publishes on the app's own platform. */
export default function MyRelease() {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'myRelease' });
  return (
    <MembersOnly title={t('title')}>
      <Releases />
    </MembersOnly>
  );
}

function Releases() {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'myRelease' });
  const { goToQelRelease } = useAppNavigation();
  const gate = useGate({ permission: 'smartCopyAllowed', needs: ['identity'] });
  const [activeTab, setTab] = useState(0);
  const { key: kind } = TABS[activeTab] ?? TABS[0];
  const { counts, list, editRate } = useReleases(kind);

  return (
    <Page title={t('title')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      {!gate.isAllowed && <TradeRegionWarning type="smartFollow" />}
      <ScrollableTabBar
        tabs={TABS.map(({ key, count }) => ({
          key,
          title: t(`tabs.${key}`),
          count: Number(counts?.[count] ?? 0),
        }))}
        isShowCount
        activeTab={activeTab}
        onTabChange={setTab}
        isShowDivider={false}
        className="bg-background-0"
      />
      <ReleaseList kind={kind} list={list} editRate={editRate} />
      <Footer>
        <DebounceButton
          text={t('actions.publishSignal')}
          disabled={!gate.isAllowed}
          onPress={() => void gate.pass(() => goToQelRelease({ qel_edit_rate: editRate }))}
        />
      </Footer>
    </Page>
  );
}
