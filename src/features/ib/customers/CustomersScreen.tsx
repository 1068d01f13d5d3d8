/*
 * Switches between three tabs and mounts only the content of the active one. The customer list and
 * the account search are therefore held here, above the tabs, and passed down.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import { NoticeButton } from '../pieces/NoticeButton';

import { Accounts } from './Accounts';
import { InvitationMenu } from './InvitationMenu';
import { MyCustomers } from './MyCustomers';
import { useAccountSearch } from './useAccounts';
import { useMyCustomers } from './useMyCustomers';

/**
 * The order matters: the content below is picked by the positions 0, 1 and 2. Each key also names
 * its title under "tabs." in the translations.
 */
const TABS = ['myCustomer', 'accountManage', 'inviteManage'] as const;

/** The broker's customers, their accounts, and how new ones are invited. */
export default function CustomersScreen() {
  const { t } = useTranslation('ibCustomer');
  const [tab, setTab] = useState(0);
  const filterSheet = useOpening();
  // What was searched for outlives a look at another tab.
  const customers = useMyCustomers(filterSheet.close);
  const [accountSearch, setAccountSearch] = useAccountSearch();
  return (
    <Page useNavHeader={false} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <ScrollableTabBar
        tabs={TABS.map((key) => ({ key, title: t(`tabs.${key}`) }))}
        activeTab={tab}
        onTabChange={(next) => {
          setTab(next);
          // Runs whenever the customer tab is chosen. The hook stays mounted with the screen, so
          // coming back to the tab would not by itself make it ask again.
          if (TABS[next] === 'myCustomer') customers.list.ask();
        }}
        isShowBottomLine={false}
        tabWidth="snug"
        isShowDivider={false}
        rightSlot={<NoticeButton />}
        className="bg-background-0 px-1"
      />
      {tab === 0 && <MyCustomers customers={customers} filterSheet={filterSheet} />}
      {tab === 1 && <Accounts search={accountSearch} onSearch={setAccountSearch} />}
      {tab === 2 && <InvitationMenu />}
    </Page>
  );
}
