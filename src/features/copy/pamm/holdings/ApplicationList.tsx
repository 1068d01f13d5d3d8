import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Select } from '@/components/forms/Select';
import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import { Button, ButtonText } from '@/components/ui/Button';
import { StatusBadge, type StatusTone } from '@/components/widgets/StatusBadge';
import { getMyPammRecord, type PammApplication } from '@/core/api/pammHoldingsApi';
import { formatDate } from '@/core/format/date';
import { withCode } from '@/core/format/money';
import { formatCurrency } from '@/core/format/number';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DetailedList } from '../../pieces/DetailedList';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { useOpenedRow } from '../../pieces/useOpenedRow';
import { useFilters } from '../manager/useFilters';

import {
  APPLY_TYPES,
  canCancel,
  CHECK_STATUSES,
  isUnsettled,
  moneyOf,
  statusOf,
  typeOf,
} from './applications';
import type { Cancellation } from './useCancellation';

const TONES: Record<NonNullable<ReturnType<typeof statusOf>>, StatusTone> = {
  pendingReview: 'info',
  success: 'success',
  rejected: 'error',
};

const timeText = (time?: number): string => formatDate(time, 'YYYY-MM-DD HH:mm');

/** What the member has asked for: investments and redemptions. */
export function ApplicationList({ cancellation }: { cancellation: Cancellation }) {
  const { t } = useTranslation('pamm');
  const { t: text } = useTranslation('pamm', { keyPrefix: 'subscribe' });
  const { goToPammDetail } = useAppNavigation();
  const filters = useFilters();
  const [type, setType] = useState('');
  const list = usePagedList({
    query: { ...filters.query, type },
    async load({ status, type, period }, { page, pageSize }) {
      const { data } = await getMyPammRecord({
        page,
        page_size: pageSize,
        ...(status && { status }),
        ...(type && { type: Number(type) }),
        ...period,
      });
      return { rows: data?.list };
    },
    keyOf: ({ apply_id }) => apply_id,
  });
  const { row: asked, ...dialog } = useOpenedRow(list);

  async function cancel(application: PammApplication): Promise<void> {
    const isDone = await cancellation.cancel(application);
    // A refusal may mean that the manager has decided.
    void list.refresh();
    if (isDone) dialog.close();
  }

  function headOf(application: PammApplication) {
    const status = statusOf(application);
    const kind = typeOf(application);
    const { amount, currency } = moneyOf(application);
    return {
      picture: application.profile_photo,
      name: application.pamm_name || '-',
      tag: (
        <>
          <StatusBadge
            text={status ? text(`statusOptions.${status}`) : '-'}
            tone={status ? TONES[status] : 'neutral'}
          />
          <StatusBadge text={kind ? text(`typeOptions.${kind}`) : '-'} tone="neutral" />
        </>
      ),
      id: `${t('distributionDetails.labels.accountId')}: ${application.apply_id ?? '-'}`,
      money: withCode(formatCurrency(amount ?? 0), currency),
    };
  }
  const figureOf = (money: string) => (
    <Text className="shrink-0 text-sm font-bold text-text-950">{money}</Text>
  );

  return (
    <>
      <DetailedList
        list={list}
        contentClassName="gap-3 p-3"
        header={
          <View className="gap-3">
            {filters.byStatus(text('labels.status'), [
              { label: text('filters.all'), value: '' },
              ...Object.entries(CHECK_STATUSES).map(([value, name]) => ({
                label: text(`statusOptions.${name}`),
                value: Number(value),
              })),
            ])}
            <Select
              title={text('labels.type')}
              options={[
                { label: text('filters.all'), value: '' },
                ...Object.entries(APPLY_TYPES).map(([value, name]) => ({
                  label: text(`typeOptions.${name}`),
                  value,
                })),
              ]}
              placeholder={text('labels.type')}
              value={type || null}
              onChange={({ value }) => (value === type ? list.reload() : setType(value))}
            />
          </View>
        }
        renderItem={(application, open) => {
          const { money, ...head } = headOf(application);
          return (
            <ReleaseItem
              {...head}
              figure={figureOf(isUnsettled(application) ? text('labels.pendingSettlement') : money)}
              figures={[
                {
                  label: text('labels.applicationTime'),
                  value: timeText(application.created_at),
                },
                { label: text('labels.reviewTime'), value: timeText(application.check_time) },
              ]}
              onOpenProduct={() => goToPammDetail(application.uuid)}
              onPress={open}
            >
              {canCancel(application) && (
                <View className="flex-row justify-end border-t border-border-50 p-3">
                  <Button
                    variant="outline"
                    className="h-9 px-4"
                    onPress={() => dialog.open(application)}
                  >
                    <ButtonText className="text-error-500">
                      {text('actions.cancelSubscription')}
                    </ButtonText>
                  </Button>
                </View>
              )}
            </ReleaseItem>
          );
        }}
        sheetTitle={text('detailModal.title')}
        details={(application, close) => {
          const { money, ...head } = headOf(application);
          return (
            <View className="gap-4">
              <ReleaseItem
                {...head}
                isCard={false}
                figure={figureOf(money)}
                figures={[]}
                onPress={() => {
                  close();
                  goToPammDetail(application.uuid);
                }}
              />
              <InfoList
                data={[
                  {
                    title: text('labels.applicationTime'),
                    value: timeText(application.created_at),
                  },
                  { title: text('labels.reviewTime'), value: timeText(application.check_time) },
                  { title: text('labels.remarks'), value: application.reject_msg || '--' },
                ]}
              />
            </View>
          );
        }}
      />
      <ActionsheetSuccess
        isOpen={dialog.isOpen}
        title={text('dialogs.cancelTitle')}
        label={text('dialogs.confirmCancel')}
        leftButtonText={text('dialogs.keepSubscription')}
        rightButtonText={text('actions.cancelSubscription')}
        rightButtonClassName="bg-error-500"
        rightButtonCloseOnPress={false}
        rightButtonLoading={asked && cancellation.isCancelling(asked)}
        wrapButtonText
        onCancel={dialog.close}
        onConfirm={() => asked && void cancel(asked)}
      />
    </>
  );
}
