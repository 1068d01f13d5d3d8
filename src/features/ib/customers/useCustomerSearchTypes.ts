import { useTranslation } from 'react-i18next';

/** What customers can be found by, for a `KeywordField`. */
export function useCustomerSearchTypes() {
  const { t } = useTranslation('ibCustomer');
  return [
    { key: 'customerId', title: 'ID', placeholder: t('filter.searchByCustomerId') },
    {
      key: 'customerName',
      title: t('filter.searchTypeName'),
      placeholder: t('filter.searchByName'),
    },
    {
      key: 'customerEmail',
      title: t('filter.searchTypeEmail'),
      placeholder: t('filter.searchByEmail'),
    },
    { key: 'mtAccount', title: 'MT', placeholder: t('filter.searchByMt') },
  ] as const;
}
