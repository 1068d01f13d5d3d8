import { useTranslation } from 'react-i18next';

import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { getCommissionIbLogList } from '@/core/api/ibReportsApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { RebateList } from '../pieces/rebates/RebateList';
import { rebateSourceOf, rebateTypeOf } from '../pieces/rebates/sources';

/** What one member has earned with the trades of others. */
export default function ReceivedRebatesScreen() {
  const { t } = useTranslation('ibReport');
  const { member_id = '', activeFilter = '0' } = useAppRoute('commissionDetails').params;
  const list = usePagedList({
    query: { member_id: String(member_id), comm_from: activeFilter },
    async load(query, { page, pageSize }) {
      const { data } = await getCommissionIbLogList({ ...query, page, page_size: pageSize });
      return { rows: data.list };
    },
  });
  return (
    <Page
      title={t('commissionDetails.receiveUserDetails')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <RebateList
        list={list}
        source={rebateSourceOf(activeFilter)}
        middleOf={({ commission_patterm }) => ({
          label: t('commissionDetails.user.commissionType'),
          value: t(rebateTypeOf(commission_patterm)),
        })}
        leadsToReceiver={false}
      />
    </Page>
  );
}
