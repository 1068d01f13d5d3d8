import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppActive } from '@/core/hooks/useAppActive';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { AccountBar } from '@/shared/accounts/AccountBar';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { AssetsDetailsList } from './pandect/AssetsDetailsList';
import { TradingAccount } from './trading/TradingAccount';

const PAGES = [
  { key: 'pandect', Page: AssetsDetailsList },
  { key: 'tradingAccount', Page: TradingAccount },
] as const;

export default function AssetsScreen() {
  const { t } = useTranslation('assets', { keyPrefix: 'tabs' });
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [active, setActive] = useState(0);
  const [visited, setVisited] = useState<readonly number[]>([0]);
  const [views, setViews] = useState(0);
  const renew = () => setViews((count) => count + 1);
  const isInFront = useScreenFocus();
  usePageLifecycle(renew);
  useAppActive(() => {
    if (isInFront) renew();
  });

  function show(index: number): void {
    setActive(index);
    if (!visited.includes(index)) setVisited([...visited, index]);
  }

  return (
    <View className="flex-1 bg-background-50">
      <AccountBar />
      <ScrollableTabBar
        tabs={PAGES.map(({ key }) => ({ key, title: t(key) }))}
        activeTab={active}
        onTabChange={show}
        isShowComponent={false}
        className="bg-background-0"
      />
      {PAGES.map(
        ({ key, Page }, index) =>
          visited.includes(index) && (
            <View key={key} className={index === active ? 'flex-1' : 'hidden'}>
              <Page loads={isLoggedIn ? views : 0} />
            </View>
          ),
      )}
    </View>
  );
}
