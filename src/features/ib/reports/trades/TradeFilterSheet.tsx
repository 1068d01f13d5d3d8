import { useState, type ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { KeywordField } from '@/components/forms/KeywordField';
import { Toast } from '@/core/toast';

import { ChoiceTags } from '../../pieces/ChoiceTags';
import { ClosingDays, closingFault } from '../../pieces/ClosingDays';
import { DateField } from '../../pieces/DateField';
import { FilterSheet } from '../../pieces/FilterSheet';
import { REPORT_SCOPES } from '../../pieces/reportScopes';
import { SymbolField } from '../../pieces/symbols/SymbolField';
import { COMMANDS, type OrderType } from '../../pieces/trades';

import { buildDefaultTradeReportFilters, type TradeReportFilters } from './tradeReportParams';

interface TradeFilterSheetProps extends Pick<ComponentProps<typeof SymbolField>, 'symbols'> {
  isOpen: boolean;
  onClose: () => void;
  orderType: OrderType;
  /** What narrows the report now. */
  applied: TradeReportFilters;
  onConfirm: (filters: TradeReportFilters) => void;
  onExport: (filters: TradeReportFilters) => void;
  isExporting: boolean;
}

export function TradeFilterSheet({
  isOpen,
  onClose,
  orderType,
  symbols,
  applied,
  onConfirm,
  onExport,
  isExporting,
}: TradeFilterSheetProps) {
  const { t } = useTranslation('ibReport');
  const [filters, setFilters] = useState(applied);
  const set = (part: Partial<TradeReportFilters>) =>
    setFilters((filters) => ({ ...filters, ...part }));

  /** Hands the filters on, unless the days of closing are none that the server looks through. */
  function handOn(receive: (filters: TradeReportFilters) => void) {
    const fault = orderType === 'stopOrder' && closingFault(filters.days, t);
    if (fault) Toast.error(fault);
    else receive(filters);
  }

  return (
    <FilterSheet
      isOpen={isOpen}
      onClose={onClose}
      onExport={() => handOn(onExport)}
      isExporting={isExporting}
      onReset={() => setFilters(buildDefaultTradeReportFilters(orderType))}
      onConfirm={() =>
        handOn((filters) => {
          onConfirm(filters);
          onClose();
        })
      }
    >
      <View className="mb-5">
        <KeywordField
          types={[
            {
              key: 'customer',
              title: t('tradeFilter.searchCustomer'),
              placeholder: t('tradeFilter.searchCustomerPlaceholder'),
            },
            {
              key: 'accountOrder',
              title: t('tradeFilter.searchAccountOrder'),
              placeholder: t('tradeFilter.searchAccountOrderPlaceholder'),
            },
          ]}
          type={filters.search_type}
          text={filters.search_text}
          onChange={(search_type, search_text) => set({ search_type, search_text })}
        />
      </View>
      <SymbolField
        symbols={symbols}
        value={filters.symbol}
        onChange={(symbol) => set({ symbol })}
      />
      <ChoiceTags
        title={t('tradeFilter.dataScope')}
        options={REPORT_SCOPES.map(({ value, label }) => ({ value, label: t(label) }))}
        value={filters.search_between}
        onPress={(search_between) => set({ search_between })}
      />
      <ChoiceTags
        title={t('tradeFilter.tradeCommand')}
        options={COMMANDS[orderType].map(({ cmd, name }) => ({
          value: String(cmd),
          label: t(`tradeReport.trade.${name}`),
        }))}
        value={filters.cmd}
        onPress={(cmd) => set({ cmd: cmd === filters.cmd ? '' : cmd })}
      />
      {orderType === 'stopOrder' ? (
        <>
          <DateField
            heading={t('tradeFilter.openTime')}
            title={t('tradeFilter.openTime')}
            placeholder={t('directFilter.selectDate')}
            range={{ ...filters.openDays, label: '' }}
            onChange={({ start, end }) => set({ openDays: { start, end } })}
            clearOnClose={false}
          />
          <ClosingDays
            heading={t('tradeFilter.closeTime')}
            placeholder={t('directFilter.selectDate')}
            days={filters.days}
            onChange={(days) => set({ days })}
          />
        </>
      ) : (
        <DateField
          heading={t(orderType === 'pend' ? 'tradeFilter.pendingTime' : 'tradeFilter.openTime')}
          placeholder={t('tradeFilter.selectTime')}
          range={{ ...filters.days, label: '' }}
          onChange={({ start, end }) => set({ days: { start, end } })}
          startsFromRange={false}
        />
      )}
    </FilterSheet>
  );
}
