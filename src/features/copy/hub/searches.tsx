import type { TFunction } from 'i18next';
import { useState, type ComponentProps, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';

import { PagedList } from '@/components/lists/PagedList';
import { useSearchedList } from '@/components/lists/useSearchedList';
import { getPammMarket } from '@/core/api/pammProductsApi';
import type { Id, List, PageQuery, TimeWindow } from '@/core/api/shapes';
import { getQelCopyStore } from '@/core/api/smartCopySignalsApi';
import { getAlignedRangePastFuture } from '@/core/format/date';
import { formatCurrency, signValue } from '@/core/format/number';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { FollowType } from '@/core/pendingNavigation';

import { feeFigures } from '../pamm/feeFigures';
import { Followers } from '../pieces/square/Followers';
import { TradingInvestorItem } from '../pieces/square/TradingInvestorItem';
import { CROSS_COPY } from '../twins/cross';
import type { TwinProduct } from '../twins/product';
import { signalIdOf, squareItemOf } from '../twins/square/squareItem';
import { STANDARD_COPY } from '../twins/standard';

import { SearchHead } from './SearchHead';

/** The days over which what is found is compared. */
const DAYS = 8;

interface SearchProps {
  /** Whether the member's country allows the product. */
  tradeAllowed: boolean;
}

interface ProductSearchProps<Row> extends SearchProps {
  search: (
    query: PageQuery & TimeWindow & { keyword?: string },
  ) => Promise<{ data: Partial<List<Row>> | null }>;
  idOf: (row: Row) => Id | undefined;
  /** How a row looks, and what its button says. */
  describe: (
    row: Row,
    t: TFunction<'pamm'>,
  ) => Omit<ComponentProps<typeof TradingInvestorItem>, 'onPress' | 'actionDisabled'>;
  onOpen: (id: Id) => void;
}

/** It searches when the typing ends, not along with it. */
function ProductSearch<Row>({
  tradeAllowed,
  search,
  idOf,
  describe,
  onOpen,
}: ProductSearchProps<Row>) {
  const { t } = useTranslation('pamm');
  const [text, setText] = useState('');
  // All pages compare the same days.
  const [window] = useState(() => getAlignedRangePastFuture(DAYS));
  const list = useSearchedList({
    query: window,
    search: text,
    load: async ({ search: keyword, ...window }, { page, pageSize }) => {
      const query = { page, page_size: pageSize, ...window, ...(keyword && { keyword }) };
      return { rows: (await search(query)).data?.list };
    },
    idOf,
    // A press on a row ends the typing, and the row must still be there when it is let go.
    keepsRows: true,
  });
  return (
    <>
      <SearchHead text={text} onChange={setText} onSearch={list.ask} onBlur={list.catchUp} />
      <PagedList
        list={list}
        renderItem={(row) => (
          <TradingInvestorItem
            {...describe(row, t)}
            onPress={onOpen}
            actionDisabled={!tradeAllowed}
          />
        )}
      />
    </>
  );
}

const searchTwin = (product: TwinProduct) =>
  function TwinSearch(props: SearchProps) {
    const { navigate } = useAppNavigation();
    return (
      <ProductSearch
        {...props}
        search={(query) => product.api.getPlatformCopyIndexData({ ...query, type: '' })}
        idOf={signalIdOf}
        onOpen={(id) => navigate(product.routes.signal, { id })}
        describe={(signal, t) => ({
          item: squareItemOf(signal),
          action: t('searchPage.actions.follow'),
          subtitle: <Followers {...signal} count={signal.copy_count ?? 0} />,
          footerItems: [
            {
              label: t('searchPage.labels.maxDrawdown'),
              value: signValue(signal.max_drawdown),
            },
            {
              label: t('searchPage.labels.followProfit'),
              value: `${formatCurrency(signal.follow_profit_amount ?? signal.copy_profit ?? 0)} USD`,
            },
          ],
        })}
      />
    );
  };

function SmartSearch(props: SearchProps) {
  const { goToSignalDetail } = useAppNavigation();
  return (
    <ProductSearch
      {...props}
      search={(query) => getQelCopyStore({ ...query, sort: '' })}
      idOf={({ uuid, id }) => uuid || id}
      onOpen={goToSignalDetail}
      describe={(signal, t) => ({
        item: {
          ...signal,
          uuid: signal.uuid || signal.id || '',
          profile_photo: signal.profile_photo || signal.avatar,
        },
        action: t('searchPage.actions.copy'),
        subtitle: <Followers {...signal} count={signal.total_copy_count ?? 0} />,
        footerItems: [
          {
            label: t('searchPage.labels.profitShareRatio'),
            value: `${signal.performace_fee ?? 0}%`,
          },
          {
            label: t('searchPage.labels.minimumInvestment'),
            value: `${formatCurrency(signal.minimum_deposit ?? 0)} ${signal.currency_symbol ?? ''}`,
          },
        ],
      })}
    />
  );
}

function PammSearch(props: SearchProps) {
  const { goToPammDetail } = useAppNavigation();
  return (
    <ProductSearch
      {...props}
      search={(query) => getPammMarket({ ...query, sort: '' })}
      idOf={({ uuid }) => uuid}
      onOpen={goToPammDetail}
      describe={(product, t) => ({
        item: product,
        action: t('searchPage.actions.subscribe'),
        footerItems: feeFigures(product, t),
      })}
    />
  );
}

/** What finds each product. */
export const SEARCHES: Record<FollowType, (props: SearchProps) => ReactElement> = {
  QEL: SmartSearch,
  PAMM: PammSearch,
  OriginPlatform: searchTwin(STANDARD_COPY),
  SpanPlatform: searchTwin(CROSS_COPY),
};
