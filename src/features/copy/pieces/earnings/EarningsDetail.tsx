import { useState } from 'react';
import { View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { InfoList } from '@/components/lists/InfoList';
import { PagedList } from '@/components/lists/PagedList';
import type { ListPage } from '@/components/lists/pagedListState';
import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { Card, CardHeader } from '@/components/widgets/Card';
import type { PageQuery } from '@/core/api/shapes';
import { formatDate, formatSettlePeriod } from '@/core/format/date';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { Figures, type Figure } from '../Figures';

import { Follower, SharedCopyHead, type RelationTexts, type SharedCopy } from './SharedCopyHead';

type Texts = Record<
  'title' | 'follower' | 'share' | 'invite' | 'settlements' | 'dates' | 'period' | 'time',
  string
> & {
  /** Stand over the rates where these are not called as what they bring. */
  shareRate?: string;
  inviteRate?: string;
};

/** What a settlement paid the member, or all of them. */
interface Earned {
  share?: Numeric;
  invite?: Numeric;
}

export interface Settlement extends Earned {
  /** Two unix times with a hyphen between. */
  period?: string;
  time?: Numeric;
  /** Of what it paid, where the titles do not name one for all settlements. */
  currency?: string;
}

interface EarningsDetailProps<Summary> {
  copy: SharedCopy;
  texts: Texts;
  relations: RelationTexts;
  /** Null where the copy can't be asked for. */
  query: { copy_id: SharedCopy['copyId'] } | null;
  load: (
    query: PageQuery & ReturnType<typeof periodOf>,
  ) => Promise<{ rows: ListPage<Settlement>['rows']; summary?: Summary }>;
  /** The member's shares in percent; the newest summary may know them. */
  rates: (summary: Summary | undefined) => Earned;
  /** Takes "0.00" for a rate, and the number 0 alone for none. */
  hasZeroRates?: boolean;
  amount: Figure;
  earned: (summary: Summary | undefined) => readonly Figure[];
}

const titleOf = (title: string, currency?: string): string =>
  currency === undefined ? title : `${title}(${currency})`;

/** One copy on which the member earns, with what each settlement brought. */
export function EarningsDetail<Summary>({
  copy,
  texts,
  relations,
  query,
  load,
  rates,
  hasZeroRates = false,
  amount,
  earned,
}: EarningsDetailProps<Summary>) {
  const [range, setRange] = useState(NO_DATES);
  const period = periodOf(range);
  const list = usePagedList({
    query: query && { ...query, ...period },
    async load(_, { page, pageSize }) {
      const { rows, summary } = await load({ ...period, page, page_size: pageSize });
      return { rows, hasMore: rows?.length === pageSize, summary };
    },
  });
  const summary = list.newestPage?.summary;
  const { share, invite } = rates(summary);
  const rateText = (rate: Numeric = 0): string =>
    (hasZeroRates ? rate : Number(rate)) ? `${rate}%` : '--';

  return (
    <Page title={texts.title} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <PagedList
        list={list}
        contentClassName="gap-3 p-3"
        header={
          <View className="gap-3">
            <Card className="gap-3">
              <SharedCopyHead copy={copy} relations={relations} />
              <Figures
                figures={[
                  { label: texts.follower, value: <Follower {...copy.follower} /> },
                  { label: texts.shareRate ?? texts.share, value: rateText(share) },
                  { label: texts.inviteRate ?? texts.invite, value: rateText(invite) },
                ]}
              />
            </Card>
            <Card className="gap-3">
              <Figures figures={[amount]} />
              <Figures figures={earned(summary)} />
            </Card>
            <CardHeader
              title={texts.settlements}
              showBorder={false}
              className="mb-0 justify-between pb-0"
            >
              <DateRangeButton range={range} onChange={setRange} placeholder={texts.dates} />
            </CardHeader>
          </View>
        }
        renderItem={({ currency, ...settlement }) => (
          <Card>
            <InfoList
              data={[
                {
                  title: texts.period,
                  value: formatSettlePeriod(settlement.period, 'YYYY/MM/DD'),
                },
                { title: titleOf(texts.share, currency), value: formatCurrency(settlement.share) },
                {
                  title: titleOf(texts.invite, currency),
                  value: formatCurrency(settlement.invite),
                },
                { title: texts.time, value: formatDate(settlement.time, 'YYYY/MM/DD HH:mm:ss') },
              ]}
            />
          </Card>
        )}
      />
    </Page>
  );
}
