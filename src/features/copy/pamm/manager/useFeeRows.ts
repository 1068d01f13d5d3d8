import { useTranslation } from 'react-i18next';

import type { ProfitShareRecord } from '@/core/api/profitShareRecord';
import { formatCurrency } from '@/core/format/number';

/** What an investor put in and got, and who has earned on them, for the details of a settlement. */
export function useFeeRows() {
  const { t } = useTranslation('pamm');
  return (settlement: ProfitShareRecord) => {
    const rows = [
      [t('profitSharingList.labels.initialInvestmentTotal'), settlement.total_investment],
      [t('profitSharingList.labels.redemptionAmount'), settlement.total_withdrawal],
      [t('profitSharingList.labels.currentPeriodPL'), settlement.copy_profit],
      [t('profitSharingList.labels.managementFee'), settlement.management_fee],
      [t('profitSharingList.labels.currentPeriodProfitSharing'), settlement.copy_earn],
      [t('profitSharingList.labels.shareCommission'), settlement.share_fee],
      [t('profitSharingList.labels.inviteCommission'), settlement.invite_fee],
    ] as const;
    return rows.map(([title, amount]) => ({
      title,
      value: `${formatCurrency(amount || 0)} ${settlement.currency || 'USD'}`,
    }));
  };
}
