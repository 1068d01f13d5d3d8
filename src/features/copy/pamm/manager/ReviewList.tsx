import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import { Button, ButtonText } from '@/components/ui/Button';
import { InfoMessage } from '@/components/widgets/InfoMessage';
import { getPammAuditList } from '@/core/api/pammManagerApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DetailedList } from '../../pieces/DetailedList';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { useFilters } from '../useFilters';

import { AutoReview } from './AutoReview';
import { headOf } from './reviewHead';
import { CHECKS, isWaiting } from './reviews';
import { useDecisionDialog } from './useDecisionDialog';
import type { Decisions } from './useDecisions';

interface ReviewListProps {
  decisions: Decisions;
  /** Where managed accounts are not allowed, nothing more can be invested. */
  canApprove: boolean;
}

/** What investors ask the manager for. */
export function ReviewList({ decisions, canApprove }: ReviewListProps) {
  const { t } = useTranslation('pamm');
  const { goToPammDetail } = useAppNavigation();
  const filters = useFilters(CHECKS.waiting);
  const list = usePagedList({
    query: filters.query,
    async load({ status, period }, { page, pageSize }) {
      const query = { page, page_size: pageSize, check_status: Number(status), ...period };
      const { data } = await getPammAuditList(query);
      return { rows: data.list };
    },
    idOf: ({ id }) => id,
  });
  useAppEvent('PammPublish:refresh', list.reload);
  const dialog = useDecisionDialog(list, decisions);

  return (
    <>
      <DetailedList
        list={list}
        contentClassName="gap-3 p-3"
        header={
          <View className="gap-3">
            <InfoMessage message={t('publishReview.tips.positionAdjustment')} />
            <AutoReview />
            {filters.byStatus(t('publishReview.labels.status'), [
              { label: t('publishReview.statusOptions.pending'), value: CHECKS.waiting },
              { label: t('publishReview.statusOptions.approved'), value: CHECKS.approved },
              { label: t('publishReview.statusOptions.rejected'), value: CHECKS.rejected },
            ])}
          </View>
        }
        renderItem={(application, open) => (
          <ReleaseItem
            {...headOf(application, t)}
            figures={[
              { label: t('reviewList.labels.customerName'), value: application.nickname || '-' },
              {
                label: t('reviewList.labels.applicationTime'),
                value: timestampToFullDateTime(application.created_at),
              },
            ]}
            onOpenProduct={() => goToPammDetail(application.strategy_uuid ?? '')}
            onPress={open}
          >
            {isWaiting(application) && (
              <View className="flex-row justify-end gap-3 border-t border-border-50 p-3">
                <Button
                  variant="outline"
                  className="h-9 px-4"
                  onPress={() => dialog.open(application, 'rejected')}
                >
                  <ButtonText>{t('reviewList.actions.reject')}</ButtonText>
                </Button>
                <Button
                  disabled={!canApprove}
                  className="h-9 px-4"
                  onPress={() => dialog.open(application, 'approved')}
                >
                  <ButtonText>{t('reviewList.actions.agree')}</ButtonText>
                </Button>
              </View>
            )}
          </ReleaseItem>
        )}
        sheetTitle={t('reviewDetails.title')}
        details={(application, close) => (
          <View className="gap-4">
            <ReleaseItem
              {...headOf(application, t)}
              isCard={false}
              figures={[]}
              onPress={() => {
                close();
                goToPammDetail(application.strategy_uuid ?? '');
              }}
            />
            <InfoList
              data={[
                {
                  title: t('reviewDetails.labels.customerName'),
                  value: application.nickname || '-',
                },
                {
                  title: t('reviewDetails.labels.customerId'),
                  value: application.apply_member_id || '-',
                },
                {
                  title: t('reviewDetails.labels.applicationTime'),
                  value: timestampToFullDateTime(application.created_at),
                },
                {
                  title: t('reviewDetails.labels.reviewTime'),
                  value: timestampToFullDateTime(application.check_time),
                },
              ]}
            />
          </View>
        )}
      />
      {dialog.view}
    </>
  );
}
