import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';

import { KeywordField } from '@/components/forms/KeywordField';
import { PagedList } from '@/components/lists/PagedList';
import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import type { IbFundRecord } from '@/core/api/ibFundsApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { FundDetailSheet } from './FundDetailSheet';
import { FundFilterSheet } from './FundFilterSheet';
import { FUND_KINDS, type FundKind } from './fundKinds';
import { FundSummary } from './FundSummary';
import { FundTotals } from './FundTotals';
import { useFunds } from './useFunds';

const SCOPES = [
  { key: '0', title: 'filters.all' },
  { key: '1', title: 'filters.self' },
  { key: '2', title: 'filters.direct' },
  { key: '3', title: 'filters.allSub' },
] as const;

/** What the broker's customers have paid in and out, and the bonuses that they were given. */
export default function FundsScreen() {
  const { t } = useTranslation('ibFunds');
  const { t: tReport } = useTranslation('ibReport');
  const { params } = useAppRoute('FundsIb');
  const funds = useFunds(params);
  const { list, kind, search } = funds;
  const filterSheet = useOpening();
  const details = useOpening<{ kind: FundKind; record: IbFundRecord }>();

  return (
    <Page useNavHeader={false} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <View className="bg-background-0">
        <ScrollableTabBar
          tabs={FUND_KINDS.map(({ key, title }) => ({ key, title: t(title) }))}
          activeTab={funds.kindIndex}
          onTabChange={funds.setKind}
          isShowBottomLine={false}
          isShowDivider={false}
          tabWidth="snug"
          className="px-1"
        />
        <View className="flex-row items-center gap-1 px-3">
          <View className="flex-1">
            <KeywordField
              types={[
                {
                  key: 'member',
                  title: t('selectItem.selectName'),
                  placeholder: t('selectItem.searchNamePlaceholder'),
                },
                {
                  key: 'order',
                  title: t('selectItem.selectOrder'),
                  placeholder: t('selectItem.searchOrderPlaceholder'),
                },
              ]}
              type={search.type}
              text={search.text}
              onChange={funds.changeSearch}
              onSubmit={() => list.ask()}
            />
          </View>
          <GlyphButton
            glyph="filter"
            label={tReport('directFilter.title')}
            onPress={() => filterSheet.open()}
          />
        </View>
        <ScrollableTabBar
          tabs={SCOPES.map(({ key, title }) => ({ key, title: t(title) }))}
          activeTab={SCOPES.findIndex(({ key }) => key === funds.scope)}
          onTabChange={(index) => funds.setScope(SCOPES[index]!.key)}
          isShowDivider={false}
          tabWidth="snug"
          className="px-1"
        />
      </View>
      <PagedList
        list={list}
        contentClassName="p-3"
        header={
          list.rows.length > 0 && (
            <FundTotals
              kind={kind}
              total={list.firstPage?.total_amount}
              deposits={list.firstPage?.total_in_amount}
            />
          )
        }
        renderItem={(record) => (
          <Pressable
            role="button"
            onPress={() => details.open({ kind, record })}
            className="mb-3 rounded-lg bg-background-0 p-4 active:opacity-70"
          >
            <FundSummary
              kind={kind}
              record={record}
              below={`${t('labels.orderNo')}: ${kind.orderOf(record) ?? '--'}`}
            />
          </Pressable>
        )}
      />
      <FundFilterSheet
        key={`filter ${filterSheet.key}`}
        isOpen={filterSheet.isOpen}
        onClose={filterSheet.close}
        kind={kind}
        applied={funds.filter}
        onConfirm={funds.applyFilter}
        onReset={funds.resetFilter}
      />
      {details.subject && (
        <FundDetailSheet
          key={`details ${details.key}`}
          isOpen={details.isOpen}
          onClose={details.close}
          {...details.subject}
        />
      )}
    </Page>
  );
}
