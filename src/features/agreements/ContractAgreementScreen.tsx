import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { Page } from '@/components/page/Page';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';

import { AgreementsList } from './AgreementsList';
import { useAgreementTabs } from './useAgreementTabs';
import { useOpenAgreement } from './useOpenAgreement';

/** The member's agreements with the broker, by status. */
export default function ContractAgreement() {
  const { t } = useTranslation('contractAgreement');
  const { tabs, hasFailed, reload, active, setActive, isVisited } = useAgreementTabs();
  const { opening, open, cancel } = useOpenAgreement();
  const [views, setViews] = useState(0);
  usePageLifecycle(() => setViews((count) => count + 1));

  return (
    <Page title={t('title')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      {tabs ? (
        <>
          <ScrollableTabBar
            tabs={tabs}
            activeTab={active}
            onTabChange={(index) => {
              cancel();
              setActive(index);
            }}
            isShowComponent={false}
            tabTextStyles="text-text-500"
            activeTitleClass="font-bold text-primary-950"
            activeBottomLineColor="rounded-full bg-primary-950"
            className="bg-background-0"
          />
          {tabs.map(
            ({ key }, index) =>
              isVisited(key) && (
                <View key={key} className={index === active ? 'flex-1' : 'hidden'}>
                  <AgreementsList status={key} loads={views} opening={opening} onPress={open} />
                </View>
              ),
          )}
        </>
      ) : hasFailed ? (
        <LoadFailedView onRetry={reload} />
      ) : (
        <View className="flex-1 items-center justify-center">
          <Text className="text-sm text-text-500">{t('loading')}</Text>
        </View>
      )}
    </Page>
  );
}
