/*
 * Narrows the accounts by level tab and keyword, and opens a sheet for the one that is pressed.
 * The search belongs to the parent: tabs and field report a complete new search through onSearch,
 * and it returns as a prop that feeds useAccounts. Only the opened account is kept here.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';

import { SearchField } from '@/components/forms/SearchField';
import { PagedList } from '@/components/lists/PagedList';
import { useOpening } from '@/components/sheets/useOpening';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import type { IbMtAccount } from '@/core/api/ibCustomersApi';

import { AccountSheet } from './AccountSheet';
import { AccountSummary } from './AccountSummary';
import { ACCOUNT_LEVELS, useAccounts, type AccountSearch } from './useAccounts';

interface AccountsProps {
  search: AccountSearch;
  /**
   * Expects both fields each time, so a new level is sent with the present keyword, and a new
   * keyword with the present level.
   */
  onSearch: (search: AccountSearch) => void;
}

/** The trading accounts of the broker's network. */
export function Accounts({ search, onSearch }: AccountsProps) {
  const { t } = useTranslation('ibCustomer');
  const list = useAccounts(search);
  // The sheet is mounted once there is a subject, while isOpen is passed on separately, so it can
  // stay mounted while it closes. A new key mounts a fresh sheet.
  const details = useOpening<IbMtAccount>();
  // The tab bar counts in positions, the search in keys: pressing the third tab gives index 2, and
  // ACCOUNT_LEVELS[2].key becomes the level.
  const { level, keyword } = search;
  return (
    <View className="flex-1">
      <View className="bg-background-0">
        <ScrollableTabBar
          tabs={ACCOUNT_LEVELS.map(({ key, title }) => ({ key, title: t(title) }))}
          activeTab={ACCOUNT_LEVELS.findIndex(({ key }) => key === level)}
          onTabChange={(index) => onSearch({ keyword, level: ACCOUNT_LEVELS[index]!.key })}
          isShowDivider={false}
          tabWidth="snug"
          tabTextStyles="text-sm"
          className="px-1"
        />
        <View className="px-3 py-2">
          <SearchField
            placeholder={t('searchManagePlaceholder')}
            text={keyword}
            onChange={(keyword) => onSearch({ level, keyword })}
            onSearch={list.ask}
          />
        </View>
      </View>
      <PagedList
        list={list}
        contentClassName="p-3"
        renderItem={(account) => (
          <Pressable
            role="button"
            onPress={() => details.open(account)}
            className="mb-3 rounded-lg bg-background-0 p-4 active:opacity-70"
          >
            <AccountSummary account={account} />
          </Pressable>
        )}
      />
      {details.subject && (
        <AccountSheet
          key={details.key}
          isOpen={details.isOpen}
          onClose={details.close}
          account={details.subject}
        />
      )}
    </View>
  );
}
