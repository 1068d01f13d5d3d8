import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Page } from '@/components/page/Page';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import { Announcement } from './Announcement';
import { Financial } from './Financial';
import { Activity, Live, Video } from './pictureLists';
import { TabPages } from './TabPages';

const TABS = [
  { key: 'announcement', component: <Announcement /> },
  { key: 'financial', component: <Financial /> },
  { key: 'video', component: <Video /> },
  { key: 'activity', component: <Activity /> },
  { key: 'live', component: <Live /> },
] as const;

/** All that the broker publishes. */
export default function PlatformActivities() {
  const { t } = useTranslation('platformActivity');
  const [tab, setTab] = useState(0);
  return (
    <Page title={t('title')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <View className="bg-background-0">
        <ScrollableTabBar
          tabs={TABS.map(({ key }) => ({ key, title: t(`tabs.${key}`) }))}
          activeTab={tab}
          onTabChange={setTab}
          isShowComponent={false}
          tabWidth="snug"
        />
      </View>
      <TabPages pages={TABS} page={tab} onTurn={setTab} />
    </Page>
  );
}
