import { use, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Footer } from '@/components/page/Footer';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import type { MtAccount } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';

import { ACCOUNT_TAB, type AccountSheetProps, type AccountTab } from './accountSheets';
import { ArchivedAccounts } from './ArchivedAccounts';
import { ExternalAccounts } from './ExternalAccounts';
import { isFirstDepositDue } from './firstDeposit';
import { PlatformAccounts } from './PlatformAccounts';
import { AccountListsContext } from './useAccountLists';

const { REAL, DEMO, ARCHIVED, EXTERNAL } = ACCOUNT_TAB;
const TABS = [
  { tab: REAL, title: 'tabReal' },
  { tab: DEMO, title: 'tabDemo' },
  { tab: ARCHIVED, title: 'tabArchived' },
  { tab: EXTERNAL, title: 'tabExternal' },
] as const;

const tabOf = (account: MtAccount | null): AccountTab =>
  Number(account?.loginid) && Number(account?.real) === 0 ? DEMO : REAL;

/** All accounts of the member, and the way to another one. */
export function AccountListSheet({ tab, isOpen, onClose, sheets }: AccountSheetProps<'list'>) {
  const { t } = useTranslation('accountManage');
  const current = useAppSelector(selectDefaultAccount);
  const [activeTab, setActiveTab] = useState(tab ?? tabOf(current));
  const loaded = use(AccountListsContext);
  if (!loaded) return null;
  const { lists, safetyTip, initData } = loaded;
  const list = lists[activeTab];

  function selectTab(index: number): void {
    const next = TABS[index]?.tab ?? REAL;
    setActiveTab(next);
    // Other brokers' accounts change without the app's doing.
    if (next === EXTERNAL) lists[EXTERNAL].reload();
  }

  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('accountManagement')}
      titleStyle={{ textAlign: 'left' }}
      snapPoints={[80]}
      useBottomSafeArea={false}
      useKeyboardAvoidingView={false}
      isShowContentPadding={false}
    >
      <ScrollableTabBar
        tabs={TABS.map(({ tab, title }) => ({
          key: title,
          title: t(title),
          count: lists[tab].records.length,
        }))}
        activeTab={activeTab}
        onTabChange={selectTab}
        isShowCount
        isShowComponent={false}
      />
      <View className="flex-1">
        {activeTab === ARCHIVED && <ArchivedAccounts list={list} />}
        {activeTab === EXTERNAL && <ExternalAccounts list={list} sheets={sheets} />}
        {(activeTab === REAL || activeTab === DEMO) && (
          <PlatformAccounts
            key={activeTab}
            list={list}
            isLive={activeTab === REAL}
            sheets={sheets}
            initData={initData}
          />
        )}
      </View>
      <Footer className="flex-row gap-3 border-t border-border-100">
        <Button
          className="flex-1 bg-background-100 px-2"
          onPress={() => sheets.open({ kind: 'bind' })}
        >
          <ButtonText numberOfLines={2} className="text-center text-xs text-text-900">
            {t('bindExternalAccount')}
          </ButtonText>
        </Button>
        <Button
          className="flex-1 px-2"
          onPress={() =>
            sheets.open(
              activeTab === REAL && isFirstDepositDue(safetyTip)
                ? { kind: 'firstDeposit' }
                : { kind: 'create', tab: activeTab },
            )
          }
        >
          <ButtonText numberOfLines={2} className="text-center text-xs">
            {t('createPlatformAccount')}
          </ButtonText>
        </Button>
      </Footer>
    </CustomActionsheet>
  );
}
