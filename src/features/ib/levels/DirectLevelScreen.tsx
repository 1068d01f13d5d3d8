import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { SearchField } from '@/components/forms/SearchField';
import { useReturn } from '@/components/hooks/useReturn';
import { PagedList } from '@/components/lists/PagedList';
import { useSearchedList } from '@/components/lists/useSearchedList';
import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { getDirectLevelDetailList, type DirectLevelMemberRecord } from '@/core/api/ibReportsApi';
import { joinWords } from '@/core/format/joinWords';
import { toSearchText } from '@/core/format/searchText';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { NO_DAYS } from '../pieces/dateRules';
import { EarnerCard } from '../pieces/rebates/EarnerCard';
import { EarningsSummary } from '../pieces/rebates/EarningsSummary';
import { firstReportFilter, type CommissionReportFilter } from '../pieces/rebates/reportFilter';
import { ReportFilterSheet } from '../pieces/rebates/ReportFilterSheet';

import { DirectMemberSheet } from './DirectMemberSheet';

const LEVEL_NAMES: Record<number, 'level1' | 'level2'> = { 1: 'level1', 2: 'level2' };

/** The server takes these days as they are written. */
function queryOf({ country, time_type, days }: CommissionReportFilter) {
  const isByRegistration = time_type === 'register';
  const open = isByRegistration ? days : NO_DAYS;
  const trade = isByRegistration ? NO_DAYS : days;
  return {
    country: country?.name ?? '',
    open_start: open.start,
    open_end: open.end,
    trade_start: trade.start,
    trade_end: trade.end,
  };
}

/** What the direct clients on one level have earned the broker. */
export default function DirectLevelScreen() {
  const { t } = useTranslation('ibReport');
  const { level } = useAppRoute('directLevelDetail').params;
  const [keyword, setKeyword] = useState('');
  const [filter, setFilter] = useState(() => ({ ...firstReportFilter(), days: NO_DAYS }));
  const filterSheet = useOpening();
  const details = useOpening<DirectLevelMemberRecord>();
  const list = useSearchedList({
    query: { level, ...queryOf(filter) },
    search: keyword,
    async load({ search, ...query }, { page, pageSize }) {
      const { data } = await getDirectLevelDetailList({
        ...query,
        page,
        page_size: pageSize,
        keyword: toSearchText(search),
      });
      const rows = data.list;
      return { rows, ...data.all, hasMore: rows?.length === pageSize };
    },
    idOf: ({ id }: DirectLevelMemberRecord) => id,
  });
  useReturn(list.renew);
  const name = LEVEL_NAMES[Number(level)] ?? 'level3';
  return (
    <Page
      title={joinWords(t(`commissionReport.levels.${name}`), t('directLevelDetail.title'))}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <View className="flex-row items-center gap-1 bg-background-0 px-3 pb-2">
        <View className="flex-1">
          <SearchField
            placeholder={t('directLevelDetail.search.placeholder')}
            text={keyword}
            onChange={setKeyword}
            onSearch={list.ask}
          />
        </View>
        <GlyphButton
          glyph="filter"
          label={t('directFilter.title')}
          onPress={() => filterSheet.open()}
        />
      </View>
      <PagedList
        list={list}
        header={<EarningsSummary summary={list.newestPage} />}
        contentClassName="p-3"
        renderItem={(member) => (
          <EarnerCard
            row={member}
            label={t('commissionReport.stats.totalCommission')}
            amount={member.commission_amount.commission_all || '--'}
            onPress={() => details.open(member)}
          />
        )}
      />
      <ReportFilterSheet
        key={`filter ${filterSheet.key}`}
        isOpen={filterSheet.isOpen}
        onClose={filterSheet.close}
        hasKeyword={false}
        applied={filter}
        onApply={setFilter}
      />
      {details.subject && (
        <DirectMemberSheet
          key={`details ${details.key}`}
          isOpen={details.isOpen}
          onClose={details.close}
          member={details.subject}
        />
      )}
    </Page>
  );
}
