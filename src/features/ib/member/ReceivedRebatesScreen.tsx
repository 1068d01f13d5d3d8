import { useTranslation } from 'react-i18next';

import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { getCommissionIbLogList, type CommissionLog } from '@/core/api/ibReportsApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { RebateCard } from '../pieces/rebates/RebateCard';
import { RebateSheet } from '../pieces/rebates/RebateSheet';
import { rebateSourceOf, rebateTypeOf } from '../pieces/rebates/sources';
import { TradeOrderSheet } from '../pieces/TradeOrderSheet';

/** What one member has earned with the trades of others. */
export default function ReceivedRebatesScreen() {
  const { t } = useTranslation('ibReport');
  const { member_id = '', activeFilter = '0' } = useAppRoute('commissionDetails').params;
  const source = rebateSourceOf(activeFilter);
  const details = useOpening<CommissionLog>();
  const trade = useOpening<CommissionLog>();
  const list = usePagedList({
    query: { member_id: String(member_id), comm_from: activeFilter },
    async load(query, { page, pageSize }) {
      const { data } = await getCommissionIbLogList({ ...query, page, page_size: pageSize });
      const rows = data.list ?? [];
      return { rows, hasMore: rows.length === pageSize };
    },
    keyOf: () => '',
  });
  return (
    <Page
      title={t('commissionDetails.receiveUserDetails')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <PagedList
        list={list}
        contentClassName="p-3"
        renderItem={(rebate) => (
          <RebateCard
            rebate={rebate}
            middle={{
              label: t('commissionDetails.user.commissionType'),
              value: t(rebateTypeOf(rebate.commission_patterm)),
            }}
            onPress={() => details.open(rebate)}
            onTicketPress={source === '0' ? () => trade.open(rebate) : undefined}
          />
        )}
      />
      {details.subject && (
        <RebateSheet
          key={`details ${details.key}`}
          isOpen={details.isOpen}
          onClose={details.close}
          rebate={details.subject}
          source={source}
          leadsToReceiver={false}
        />
      )}
      {trade.subject && (
        <TradeOrderSheet
          key={`trade ${trade.key}`}
          isOpen={trade.isOpen}
          onClose={trade.close}
          ticket={trade.subject.ticket}
          server={trade.subject.server_id}
        />
      )}
    </Page>
  );
}
