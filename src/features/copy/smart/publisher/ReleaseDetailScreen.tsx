import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { RetryButton } from '@/components/forms/RetryButton';
import { useLoaded } from '@/components/lists/useLoaded';
import { getQelCopyDetail } from '@/core/api/smartCopySignalsApi';
import type { ParamsRead } from '@/core/navigation/routeParams';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';

import { ProductDetail } from '../../pieces/detail/ProductDetail';

import { auditStatusOf } from './release';
import { ReleaseHead } from './ReleaseHead';
import { useFollowersTab } from './useFollowersTab';
import { useReportFilters } from './useReportFilters';
import { useSettlementsTab } from './useSettlementsTab';

/** A signal as its publisher sees it: who copies it, and what that brings. */
export default function ReleaseDetail() {
  const { params } = useAppRoute('qelReleaseDetail');
  // Another signal begins at its top and without filters.
  return <ReleasePage key={params.id} {...params} />;
}

function ReleasePage({ id, signal_audit_status }: ParamsRead<'qelReleaseDetail'>) {
  const { t } = useTranslation('qelRelease');
  const { goToSignalDetail } = useAppNavigation();
  const [activeTab, setActiveTab] = useState(0);
  const uuid = String(id);
  const loaded = useLoaded([uuid], ([uuid]) => getQelCopyDetail({ uuid, code: 0 }));
  const { data: signal } = loaded;
  const filters = useReportFilters(t('record.titles.status'));
  const shared = { uuid, currency: signal?.currency_symbol ?? '', filters };
  const followers = useFollowersTab({ ...shared, isShown: activeTab === 0 });
  const settlements = useSettlementsTab({ ...shared, isShown: activeTab === 1 });

  return (
    <ProductDetail
      title={t('releaseDetail.title')}
      picture={signal?.profile_photo}
      head={
        <ReleaseHead
          signal={signal}
          onOpenSignal={() =>
            goToSignalDetail(id, signal_audit_status ?? (signal && auditStatusOf(signal)))
          }
        />
      }
      tabs={[
        { title: t('releaseDetail.tabs.record'), content: followers },
        { title: t('releaseDetail.tabs.report'), content: settlements },
      ]}
      activeTab={activeTab}
      onTabChange={(tab) => {
        setActiveTab(tab);
        filters.reset();
      }}
      onRefresh={loaded.refresh}
      footer={loaded.status === 'failed' && !signal && <RetryButton onPress={loaded.reload} />}
    />
  );
}
