import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { useLoaded } from '@/components/lists/useLoaded';
import { Footer } from '@/components/page/Footer';
import { Page } from '@/components/page/Page';
import { cn } from '@/components/ui/cn';
import { Loading } from '@/components/widgets/Loading';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { getIbWidgetToken } from '@/core/api/ibApi';
import { covered } from '@/platform/covered';
import { REWARDS_TOKEN_KEY } from '@/platform/rewardsTokenKey';
import { storage } from '@/platform/storage';

import { WidgetPage } from './WidgetPage';
import type { Widget } from './widgets';

interface RewardsPageProps {
  title: string;
  widgets: readonly (Widget & { title: string })[];
}

async function loadToken() {
  const { data } = await getIbWidgetToken();
  if (!data.token) throw new Error('The server gave no token');
  return { data: data.token };
}

/**
 * The member's rewards, each page of the rewards service in a tab. The pages lie on top of one another,
 * so that each stays as it was left.
 */
export function RewardsPage({ title, widgets }: RewardsPageProps) {
  const { t } = useTranslation();
  const [activeTab, setActiveTab] = useState(0);
  // Every visit asks for a token of its own: the stored one might be another member's.
  const { data: token, status, reload } = useLoaded([], loadToken);
  useEffect(() => {
    if (token) void storage.setItem(REWARDS_TOKEN_KEY, token).catch(() => {});
  }, [token]);

  const waiting = status === 'failed' ? <LoadFailedView onRetry={reload} /> : <Loading />;
  return (
    <Page title={title} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <ScrollableTabBar
        tabs={widgets.map(({ key, title }) => ({ key, title }))}
        activeTab={activeTab}
        onTabChange={setActiveTab}
        isShowDivider={false}
        tabWidth="snug"
        activeBottomLineColor="bg-text-900"
        className="bg-background-0"
      />
      <View className="flex-1">
        {widgets.map((widget, index) => {
          const isActive = index === activeTab;
          return (
            <View
              key={widget.key}
              {...covered(!isActive)}
              className={cn('absolute inset-0', !isActive && 'pointer-events-none opacity-0')}
            >
              {token || widget.isPublic ? (
                <WidgetPage widget={widget} title={widget.title} token={token} />
              ) : (
                waiting
              )}
            </View>
          );
        })}
      </View>
      {status === 'failed' && widgets[activeTab]?.isPublic && (
        <Footer className="flex-row items-center gap-3">
          <Text className="flex-1 text-sm text-text-900">{t('toast.systemBusy')}</Text>
          <RetryButton onPress={reload} />
        </Footer>
      )}
    </Page>
  );
}
