/*
 * Lists the member's applications, filtered by status, type and period, and lets those that
 * canCancel accepts be withdrawn. Each change of a filter alters the query from which the paged
 * list loads. A card opens a sheet with the details, while its cancel button opens a separate
 * dialog for confirmation. The cancelling itself belongs to the parent, which passes it in; this
 * component refreshes the list and closes the dialog afterwards.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Select } from '@/components/forms/Select';
import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import { Button, ButtonText } from '@/components/ui/Button';
import { getMyPammRecord, type PammApplication } from '@/core/api/pammHoldingsApi';
import { withColon } from '@/core/format/withColon';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DetailedList } from '../../pieces/DetailedList';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { useOpenedRow } from '../../pieces/useOpenedRow';
import { useFilters } from '../useFilters';

import { headOf, MoneyText, timeText } from './applicationHead';
import { APPLY_TYPES, canCancel, CHECK_STATUSES, isUnsettled } from './applications';
import type { Cancellation } from './useCancellation';

/** What the member has asked for: investments and redemptions. */
export function ApplicationList({ cancellation }: { cancellation: Cancellation }) {
  const { t } = useTranslation('pamm');
  // This second translator is bound to the 'subscribe' texts; headOf needs the unbound one above.
  const { t: text } = useTranslation('pamm', { keyPrefix: 'subscribe' });
  const { goToPammDetail } = useAppNavigation();
  const filters = useFilters();
  // Kept as text because the options come from Object.entries, whose keys are strings; '' stands
  // for all types. Choosing the same type again would not change this state, so the Select reloads
  // the list itself in that case.
  const [type, setType] = useState('');
  // The type joins the shared filters in one query, so load gets its filters from there and not
  // from the component's state.
  const list = usePagedList({
    query: { ...filters.query, type },
    async load({ status, type, period }, { page, pageSize }) {
      // An empty status or type is left out of the request, which is how "all" is asked for. The
      // type turns back into a number here.
      const { data } = await getMyPammRecord({
        page,
        page_size: pageSize,
        ...(status && { status }),
        ...(type && { type: Number(type) }),
        ...period,
      });
      return { rows: data.list };
    },
    idOf: ({ apply_id }) => apply_id,
  });
  // The holdings list listens to the same event, so both tabs read their rows anew when it comes.
  useAppEvent('pammMoney:unanswered', list.refresh);
  // The row asked about can be undefined. The dialog at the end shows only while there is one and
  // canCancel still accepts it, so an application that is decided in the meantime can't be
  // confirmed for cancelling.
  const { row: asked, ...dialog } = useOpenedRow(list, cancellation.outcomeOf);

  async function cancel(application: PammApplication): Promise<void> {
    // The confirm button doesn't close the dialog on press but shows that it is loading, so the
    // dialog stays up until this answer is there.
    const isDone = await cancellation.cancel(application);
    // A refusal may mean that the manager has decided.
    void list.refresh();
    // After a refusal the dialog is not closed here, and the member can try again. The refresh
    // above isn't awaited, so a slow list doesn't hold up the closing.
    if (isDone) dialog.close();
  }

  return (
    <>
      <DetailedList
        list={list}
        contentClassName="gap-3 p-3"
        header={
          <View className="gap-3">
            {filters.byStatus(text('labels.status'), [
              { label: `${withColon(text('labels.status'))} ${text('filters.all')}`, value: '' },
              ...Object.entries(CHECK_STATUSES).map(([value, name]) => ({
                label: text(`statusOptions.${name}`),
                value: Number(value),
              })),
            ])}
            <Select
              title={text('labels.type')}
              options={[
                { label: `${withColon(text('labels.type'))} ${text('filters.all')}`, value: '' },
                ...Object.entries(APPLY_TYPES).map(([value, name]) => ({
                  label: text(`typeOptions.${name}`),
                  value,
                })),
              ]}
              value={type}
              onChange={({ value }) => (value === type ? list.reload() : setType(value))}
            />
          </View>
        }
        renderItem={(application, open) => {
          // The money is split from the head because the card may show something else in its
          // place: an unsettled application says that settlement is pending.
          const { money, ...head } = headOf(application, t);
          return (
            <ReleaseItem
              {...head}
              figure={
                <MoneyText>
                  {isUnsettled(application) ? text('labels.pendingSettlement') : money}
                </MoneyText>
              }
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
          // Unlike the card, the sheet shows the money of the head even for an unsettled
          // application. It is also the only place with the remarks, or '--' when there are none.
          const { money, ...head } = headOf(application, t);
          return (
            <View className="gap-4">
              <ReleaseItem
                {...head}
                isCard={false}
                figure={<MoneyText>{money}</MoneyText>}
                figures={[]}
                onPress={() => {
                  // The sheet is closed before the move, so that it isn't left open over the page
                  // of the product.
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
        isOpen={dialog.isOpen && asked !== undefined && canCancel(asked)}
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
