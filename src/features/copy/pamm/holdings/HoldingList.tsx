/*
 * Shows the member's holdings of one status at a time, below the totals over them, and opens the
 * sheets for redeeming or adding money. Rows and totals load separately but are refreshed
 * together. The config that comes with the rows goes through a shared store to the details sheet.
 * An open redemption sheet follows the list: it gets the newest row of its holding, and closes
 * once that row is gone.
 */
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { rowNow } from '@/components/lists/rowKeys';
import { useLoaded } from '@/components/lists/useLoaded';
import { usePagedList } from '@/components/lists/usePagedList';
import { SheetStackHost, useSheetStack } from '@/components/sheets/sheetStack';
import { Button, ButtonText } from '@/components/ui/Button';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import { getMySubSum, getPammRecord, type PammHolding } from '@/core/api/pammHoldingsApi';
import { formatCurrency } from '@/core/format/number';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { Numeric } from '@/core/trading/types';

import { DetailedList } from '../../pieces/DetailedList';
import { pulledWith } from '../../pieces/pulledWith';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { TotalsCard } from '../../pieces/TotalsCard';
import { Config, useListConfig } from '../listConfig';
import { PAMM_SHEETS, type PammSheet } from '../money/moneySheets';
import { useFilters } from '../useFilters';

import { HoldingDetails } from './HoldingDetails';
import { headOf, HOLDING, holdingStatusOf } from './holdingHead';

interface HoldingListProps {
  /** Whether the member's country allows managed accounts. Money comes back wherever one lives. */
  canInvest: boolean;
}

/** What the member has in managed accounts. */
export function HoldingList({ canInvest }: HoldingListProps) {
  const { t } = useTranslation('pamm');
  const { t: summary } = useTranslation('pamm', { keyPrefix: 'alreadySubscribed.summary' });
  const { t: status } = useTranslation('pamm', { keyPrefix: 'alreadySubscribed.status' });
  const { goToPammDetail } = useAppNavigation();
  const sheets = useSheetStack<PammSheet>();
  const totals = useLoaded([], getMySubSum);
  // The list starts with running holdings, and its status filter has no entry for "all", so a
  // status goes with each request.
  const filters = useFilters(HOLDING.running);
  const list = usePagedList({
    query: filters.query,
    async load({ status, period }, { page, pageSize }) {
      // A cast and not a check: it holds only as long as the HOLDING values offered in the filter
      // are 1, 2 and 3.
      const m_status = status as 1 | 2 | 3;
      const { data } = await getPammRecord({ page, page_size: pageSize, m_status, ...period });
      // Each loaded page stores its config anew; useListConfig below reads it for the details.
      Config.setConfig(data.config);
      return { rows: data.list };
    },
    idOf: ({ id }) => id,
  });
  const config = useListConfig();
  // The visible list and the event below use this pairing instead of the bare list, so that the
  // totals don't lag behind the rows.
  const pulled = pulledWith(list, totals);
  useAppEvent('pammMoney:unanswered', pulled.refresh);

  // Money can be asked for in a sheet that was opened while more was on its way.
  const current = sheets.entries.map((entry) => {
    const { sheet } = entry;
    if (sheet.kind !== 'redemption') return entry;
    // Copies the entry with the row as it is now. The stack itself keeps the holding it was opened
    // with; only the host at the end gets these newer entries.
    return { ...entry, sheet: { ...sheet, holding: rowNow(list, sheet.holding) } };
  });
  // As an effect event this sees the latest entries without making them a dependency. They are a
  // new array on every render, so as a dependency they would run the effect each time.
  const closePaidOut = useEffectEvent(() => {
    for (const { id, isOpen, sheet } of current) {
      // An entry that is already closing can still be in the stack, and needs no second close.
      if (!isOpen || sheet.kind !== 'redemption') continue;
      // The comparison is by identity, so it relies on rowNow giving back the very object in the
      // list. If a running holding changes its status, the list of running ones loses it and its
      // sheet closes.
      if (!list.rows.includes(sheet.holding)) sheets.closeEntry(id);
    }
  });
  // Runs when the rows are replaced, and once at the start, when no sheet is open yet.
  useEffect(() => closePaidOut(), [list.rows]);

  // '--' means that the totals aren't there yet; once they are, a missing amount counts as 0.
  const total = (amount?: Numeric) => (totals.data ? formatCurrency(amount ?? 0) : '--');

  function actionsOf(holding: PammHolding) {
    // A redeemed holding has no buttons, a running one has both, and any other can only be
    // redeemed. Only investing more depends on canInvest; redeeming stays possible without it.
    const state = holdingStatusOf(holding);
    if (state === HOLDING.redeemed) return undefined;
    return (
      <View className="flex-row flex-wrap justify-end gap-3 border-t border-border-50 p-3">
        <Button
          variant="outline"
          className="h-9 px-4"
          onPress={() => sheets.open({ kind: 'redemption', holding })}
        >
          <ButtonText>{t('purchasedList.actions.redeemNow')}</ButtonText>
        </Button>
        {state === HOLDING.running && (
          <Button
            disabled={!canInvest}
            className="h-9 px-4"
            onPress={() => {
              // The defaults fill in amounts the holding lacks, as the subscription sheet takes a
              // product with both. They replace undefined but not null.
              const { minimum_deposit = 0, available_amount = 0 } = holding;
              const product = { ...holding, minimum_deposit, available_amount };
              sheets.open({ kind: 'subscription', product });
            }}
          >
            <ButtonText>{t('purchasedList.actions.continueSubscribe')}</ButtonText>
          </Button>
        )}
      </View>
    );
  }

  return (
    <>
      <DetailedList
        list={pulled}
        contentClassName="gap-3 p-3"
        header={
          <View className="gap-3">
            <TotalsCard
              label={summary('totalProfit')}
              total={
                totals.data ? (
                  <ProfitRate value={totals.data.total_profit} showPercentage={false} currency="" />
                ) : (
                  '--'
                )
              }
              rows={[
                [
                  {
                    label: summary('totalInvestment'),
                    value: total(totals.data?.total_investment),
                  },
                  { label: summary('totalBalance'), value: total(totals.data?.balance) },
                ],
              ]}
              source={totals}
            />
            {filters.byStatus(t('alreadySubscribed.filters.type'), [
              { label: status('ongoing'), value: HOLDING.running },
              { label: status('pendingRedemption'), value: HOLDING.redeeming },
              { label: status('redeemed'), value: HOLDING.redeemed },
            ])}
          </View>
        }
        renderItem={(holding, open) => (
          <ReleaseItem
            {...headOf(holding, t)}
            onOpenProduct={() => goToPammDetail(holding.uuid)}
            onPress={open}
          >
            {actionsOf(holding)}
          </ReleaseItem>
        )}
        sheetTitle={t('alreadySubscribedDetailModal.title')}
        details={(holding, close) => (
          <HoldingDetails
            holding={holding}
            config={config}
            onOpenProduct={() => {
              // The details sheet goes first, so it doesn't stay open over the product's page.
              close();
              goToPammDetail(holding.uuid);
            }}
          />
        )}
      />
      <SheetStackHost stack={{ ...sheets, entries: current }} views={PAMM_SHEETS} />
    </>
  );
}
