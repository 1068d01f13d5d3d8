/*
 * Edits a draft of the customer search and filter in a sheet. The draft starts from the props, the
 * fields change nothing else, and the list hears of it through onApply when the member confirms.
 * Reset applies the empty search and filter instead. Export takes the draft as it stands, even if
 * it was not confirmed.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { KeywordField } from '@/components/forms/KeywordField';
import { Select } from '@/components/forms/Select';
import { FormSection } from '@/components/page/FormSection';
import { countryList } from '@/core/countries/countryList';
import { applyMyCustomerDateRangeSelection } from '@/shared/customers/myCustomerPayload';

import { ChoiceTags } from '../pieces/ChoiceTags';
import { DateField } from '../pieces/DateField';
import { FilterSheet } from '../pieces/FilterSheet';

import { NO_FILTER, NO_SEARCH, type CustomerFilter, type CustomerSearch } from './customerFilter';
import { useCustomerSearchTypes } from './useCustomerSearchTypes';

interface CustomerFilterSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** What the list is narrowed by now. */
  search: CustomerSearch;
  filter: CustomerFilter;
  /**
   * Called on confirm with the draft and on reset with the empty values, both times just before
   * onClose.
   */
  onApply: (search: CustomerSearch, filter: CustomerFilter) => void;
  /**
   * Gets search and filter merged into one object, so a field name must not occur in both: the
   * filter's value would win.
   */
  onExport: (filters: CustomerSearch & CustomerFilter) => void;
  isExporting: boolean;
}

export function CustomerFilterSheet(props: CustomerFilterSheetProps) {
  // search and filter are not taken out here, because the draft below uses these names.
  const { isOpen, onClose, onApply, onExport, isExporting } = props;
  const { t, i18n } = useTranslation('ibCustomer');
  const searchTypes = useCustomerSearchTypes();
  // The props count only on the first render. If they change while the sheet is mounted, the draft
  // keeps its old values; it takes a new mount to start from the new ones.
  const [search, setSearch] = useState(props.search);
  const [filter, setFilter] = useState(props.filter);
  // Merges into the latest filter rather than the one of this render, so two changes made before
  // the next render both survive. set({ country: 'DE' }) leaves the role and the dates alone.
  const set = (part: Partial<CustomerFilter>) => setFilter((filter) => ({ ...filter, ...part }));
  // The helper gets the whole filter beside the new days, and the fields it returns overwrite
  // those of the draft. Changes to dates should go through here rather than through set, so that
  // both ranges are handled by the same rules.
  const setDays = (target: 'register' | 'lastTrade', start: string, end: string) =>
    setFilter((filter) => ({
      ...filter,
      ...applyMyCustomerDateRangeSelection(filter, target, start, end),
    }));

  // The first entry of the country, role, IB status, KYC and deposit choices. Picking it writes ''
  // into that field of the draft.
  const all = { value: '', label: t('filter.all') };
  // Compares only the beginning, so 'zh', 'zh-CN' and 'zh-TW' all count as Chinese; other
  // languages get the English country names.
  const isChinese = i18n.language.startsWith('zh');
  // The value is the short code in every language, so a chosen country stays chosen when the
  // labels change.
  const countries = countryList.map(({ short, name, en }) => ({
    value: short,
    label: isChinese ? name : en,
  }));

  return (
    <FilterSheet
      isOpen={isOpen}
      onClose={onClose}
      onExport={() => onExport({ ...search, ...filter })}
      isExporting={isExporting}
      onReset={() => {
        // Hands over the constants directly. Setting the draft first and applying it here would
        // send the old values, since new state is seen only in the next render.
        onApply(NO_SEARCH, NO_FILTER);
        onClose();
      }}
      onConfirm={() => {
        onApply(search, filter);
        onClose();
      }}
    >
      <View className="mb-5">
        <KeywordField
          types={searchTypes}
          type={search.searchType}
          text={search.searchValue}
          onChange={(searchType, searchValue) => setSearch({ searchType, searchValue })}
          keepsText
        />
      </View>
      <FormSection title={t('detail.country')}>
        <Select
          showSearch
          snapPoints={[70]}
          title={t('detail.country')}
          placeholder={t('filter.selectPlaceholder')}
          options={[all, ...countries]}
          value={filter.country}
          onChange={({ value }) => set({ country: String(value) })}
        />
      </FormSection>
      <ChoiceTags
        title={t('filter.role')}
        options={[
          all,
          { value: 'agent', label: t('badge.ib') },
          { value: 'direct', label: t('badge.direct') },
        ]}
        value={filter.userType}
        onPress={(userType) => set({ userType })}
      />
      <ChoiceTags
        title={t('detail.ibStatus')}
        options={[
          all,
          { value: '9', label: t('status.ib.approved') },
          { value: '-1', label: t('status.ib.rejected') },
          { value: '0', label: t('status.ib.pendingSign') },
          { value: '1', label: t('status.ib.signed') },
        ]}
        value={filter.ibStatus}
        onPress={(ibStatus) => set({ ibStatus })}
      />
      <ChoiceTags
        title="KYC"
        options={[
          all,
          { value: '9', label: t('status.kyc.verified') },
          { value: '1', label: t('status.kyc.unverified') },
        ]}
        value={filter.kycStatus}
        onPress={(kycStatus) => set({ kycStatus })}
      />
      <FormSection title={t('detail.depositStatus')}>
        <Select
          snapPoints={[46]}
          title={t('detail.depositStatus')}
          placeholder={t('filter.selectPlaceholder')}
          options={[
            all,
            { value: '1', label: t('status.deposit.deposited') },
            { value: '2', label: t('status.deposit.noDeposit') },
            { value: '3', label: t('status.deposit.noDeposit30') },
          ]}
          value={filter.depositStatus}
          onChange={({ value }) => set({ depositStatus: String(value) })}
        />
      </FormSection>
      <DateField
        heading={t('detail.registerTime')}
        placeholder={t('filter.all')}
        range={{ start: filter.registerStartDate, end: filter.registerEndDate, label: '' }}
        clearOnClose={false}
        onChange={({ start, end }) => setDays('register', start, end)}
      />
      <DateField
        heading={t('export.tradeTimeLabel')}
        placeholder={t('filter.all')}
        range={{ start: filter.lastTradeStartDate, end: filter.lastTradeEndDate, label: '' }}
        minDate={filter.registerStartDate || undefined}
        clearOnClose={false}
        onChange={({ start, end }) => setDays('lastTrade', start, end)}
      />
    </FilterSheet>
  );
}
