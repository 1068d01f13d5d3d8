import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { KeywordField } from '@/components/forms/KeywordField';
import { FormSection } from '@/components/page/FormSection';
import { Toast } from '@/core/toast';

import { ChoiceTags } from '../../pieces/ChoiceTags';
import { ClosingDays, closingFault } from '../../pieces/ClosingDays';
import { DateField } from '../../pieces/DateField';
import {
  getCommissionDetailsCommissionMinDate,
  isCommissionDetailsCommissionDateRangeValid,
  NO_DAYS,
} from '../../pieces/dateRules';
import { FilterSheet } from '../../pieces/FilterSheet';
import type { RebateSource } from '../../pieces/rebates/sources';
import { REPORT_SCOPES } from '../../pieces/reportScopes';
import { SymbolField } from '../../pieces/symbols/SymbolField';
import type { SymbolCategories } from '../../pieces/symbols/useSymbolCategories';

import { firstRebateFilter, type CommissionDetailsFilterResult } from './rebateFilter';

interface RebateFilterSheetProps {
  isOpen: boolean;
  onClose: () => void;
  source: RebateSource;
  symbols: SymbolCategories;
  /** What narrows the list now. */
  applied: CommissionDetailsFilterResult;
  onApply: (filter: CommissionDetailsFilterResult) => void;
  onExport: (filter: CommissionDetailsFilterResult) => void;
  isExporting: boolean;
}

export function RebateFilterSheet({
  isOpen,
  onClose,
  source,
  symbols,
  applied,
  onApply,
  onExport,
  isExporting,
}: RebateFilterSheetProps) {
  const { t } = useTranslation('ibReport');
  const [filter, setFilter] = useState(applied);
  const set = (part: Partial<CommissionDetailsFilterResult>) =>
    setFilter((filter) => ({ ...filter, ...part }));
  const { close, comm } = filter;

  const checkComm = (start: string, end: string): string | undefined =>
    isCommissionDetailsCommissionDateRangeValid(start, end, close.start)
      ? undefined
      : t('commissionFilter.commissionDateNotBeforeCloseStart');
  /** Goes on with the fields, or says what is wrong with their days. */
  function withValidDays(goOn: (filter: CommissionDetailsFilterResult) => void): void {
    const fault = closingFault(close, t) ?? checkComm(comm.start, comm.end);
    if (fault) Toast.error(fault);
    else goOn(filter);
  }

  return (
    <FilterSheet
      isOpen={isOpen}
      onClose={onClose}
      onExport={() => withValidDays(onExport)}
      isExporting={isExporting}
      onReset={() => setFilter(firstRebateFilter())}
      onConfirm={() =>
        withValidDays((filter) => {
          onApply(filter);
          onClose();
        })
      }
    >
      <View className="mb-5">
        <KeywordField
          types={[
            {
              key: 'orderNo',
              title: t('commissionFilter.orderNo'),
              placeholder: t('commissionFilter.orderNoPlaceholder'),
            },
            {
              key: 'name',
              title: t('commissionFilter.realName'),
              placeholder: t('commissionFilter.sourceNamePlaceholder'),
            },
            {
              key: 'email',
              title: t('commissionFilter.email'),
              placeholder: t('commissionFilter.sourceEmailPlaceholder'),
            },
            {
              key: 'account',
              title: t('commissionFilter.account'),
              placeholder: t(
                source === '0'
                  ? 'commissionFilter.accountSourcePlaceholder'
                  : 'commissionFilter.accountSignalPlaceholder',
              ),
            },
          ]}
          type={filter.search_type}
          text={filter.search_text}
          onChange={(search_type, search_text) => set({ search_type, search_text })}
        />
      </View>
      <FormSection title={t('commissionFilter.receiverUser')}>
        <KeywordField
          types={[
            {
              key: 'name',
              title: t('commissionFilter.realName'),
              placeholder: t('commissionFilter.receiverUserPlaceholder'),
            },
            {
              key: 'email',
              title: t('commissionFilter.email'),
              placeholder: t('commissionFilter.receiverEmailPlaceholder'),
            },
          ]}
          type={filter.receiver_type}
          text={filter.receiver}
          onChange={(receiver_type, receiver) => set({ receiver_type, receiver })}
        />
      </FormSection>
      <SymbolField symbols={symbols} value={filter.symbol} onChange={(symbol) => set({ symbol })} />
      <ChoiceTags
        title={t('commissionFilter.dataScope')}
        options={REPORT_SCOPES.map(({ value, label }) => ({ value, label: t(label) }))}
        value={filter.search_between}
        onPress={(search_between) => set({ search_between })}
      />
      <ClosingDays
        heading={t('commissionFilter.closeDate')}
        placeholder={t('tradeFilter.selectTime')}
        days={close}
        onChange={(close) =>
          set({
            close,
            time_type: 'open',
            ...(!isCommissionDetailsCommissionDateRangeValid(comm.start, comm.end, close.start) && {
              comm: NO_DAYS,
            }),
          })
        }
      />
      <DateField
        heading={t('commissionFilter.commissionDate')}
        placeholder={t('tradeFilter.selectTime')}
        range={{ ...comm, label: '' }}
        minDate={getCommissionDetailsCommissionMinDate(close.start)}
        validateDateRange={checkComm}
        onValidationError={Toast.error}
        onChange={({ start, end }) => set({ comm: { start, end }, time_type: 'commission' })}
      />
    </FilterSheet>
  );
}
