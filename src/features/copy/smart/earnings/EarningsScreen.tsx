import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { Card } from '@/components/widgets/Card';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { HorizontalMenu } from '@/components/widgets/HorizontalMenu';
import { getSharedQelCopies } from '@/core/api/smartCopySharesApi';
import { navigationRef } from '@/core/navigation/navigationRef';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { EarningsList } from '../../pieces/earnings/EarningsList';
import { Figures } from '../../pieces/Figures';

import { EarningsExportSheets } from './EarningsExportSheets';
import { countBrought, getProfitSharingRatio, getShareInviteLevelText } from './sharedCopy';
import { readSharedCopy, relationTexts } from './texts';
import { useEarningsExport } from './useEarningsExport';

const STATUSES = [
  { label: 'all' },
  { label: 'subscribing', m_status: 1 },
  { label: 'stopping', m_status: 2 },
  { label: 'stopped', m_status: 3 },
] as const;

/** The copies of signals on which the member earns, since they brought the followers. */
export default function Recommend() {
  const { t } = useTranslation('qelRecommend');
  const { goBack, navigate, resetAndNavigate } = useAppNavigation();
  const [status, setStatus] = useState(0);
  const report = useEarningsExport();
  const { label: statusName, ...statusFilter } = STATUSES[status] ?? STATUSES[0];

  return (
    <>
      <EarningsList
        title={t('pageTitle')}
        onBackPress={() =>
          navigationRef.canGoBack()
            ? goBack()
            : resetAndNavigate('followTradePage', { type: 'QEL' })
        }
        action={<GlyphButton glyph="download" label={t('exportDetail')} onPress={report.open} />}
        texts={{
          all: t('all'),
          share: t('share'),
          recommend: t('recommend'),
          dates: t('downloadExport.dateRange'),
        }}
        relations={relationTexts(t)}
        filter={{
          value: statusName,
          view: (
            <HorizontalMenu
              menuItems={STATUSES.map(({ label }) => ({
                label,
                title: label === 'all' ? t('all') : t(`status.${label}`),
              }))}
              activeIndex={status}
              onMenuPress={setStatus}
            />
          ),
        }}
        load={({ start_time, end_time, ...query }) =>
          getSharedQelCopies({
            ...query,
            ...statusFilter,
            copy_created_start: start_time,
            copy_created_end: end_time,
          })
        }
        totals={(reply, copies) => {
          const counts = reply && countBrought(reply, copies);
          return (
            <Card className="mx-3">
              <Figures
                figures={[
                  { label: t('totalDeveloped'), value: counts?.all ?? '-' },
                  { label: t('currentSubscribers'), value: counts?.current ?? '-', tone: 'up' },
                ]}
              />
            </Card>
          );
        }}
        idOf={({ id }) => id}
        read={(copy) => {
          const { earned, ...shown } = readSharedCopy(t, copy);
          return {
            ...shown,
            startedAt: copy.copy_created_at,
            terms: [
              { label: t('shareInviteLevel'), value: getShareInviteLevelText(copy) },
              { label: t('applicablePercent'), value: getProfitSharingRatio(copy) },
            ],
            earned: earned(copy.share_amount, copy.invite_amount),
          };
        }}
        onOpen={(item) => navigate('recommendDetails', { item })}
      />
      <EarningsExportSheets {...report} />
    </>
  );
}
