import { useTranslation } from 'react-i18next';

import type { CommissionRule } from '@/core/api/ibRebateRulesApi';

/** What a rule counts in, such as "USD/lot". */
export function useRebateUnit() {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'editCommission' });
  return ({ comm_type }: Pick<CommissionRule, 'comm_type'>): string =>
    `${comm_type === 'POINT' ? t('pip') : 'USD'}/${t('lot')}`;
}
