/*
 * Shows one trading account in a sheet of three cards: the summary that the account list draws as
 * well, then group, type and credit, then status and creation time. It loads nothing itself; every
 * value comes from the account handed in.
 */
import { useTranslation } from 'react-i18next';

import type { IbMtAccount } from '@/core/api/ibCustomersApi';
import { formatDate } from '@/core/format/date';
import { withCode } from '@/core/format/money';

import { DetailCard, DetailSheet } from '../pieces/DetailSheet';

import { AccountSummary } from './AccountSummary';

interface AccountSheetProps {
  isOpen: boolean;
  onClose: () => void;
  account: IbMtAccount;
}

export function AccountSheet({ isOpen, onClose, account }: AccountSheetProps) {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'accountManage' });
  // Looked up with Number(account.status), so 2 and '2' both give the green entry. A status other
  // than 1 or 2 finds nothing, and spreading undefined leaves that row with its title alone.
  const states = {
    1: { value: t('detail.statusNo'), valueClassName: 'text-sm text-error-500' },
    2: { value: t('detail.statusOK'), valueClassName: 'text-sm text-success-500' },
  };
  return (
    <DetailSheet title={t('list.title')} isOpen={isOpen} onClose={onClose} percent={65}>
      <DetailCard>
        <AccountSummary account={account} />
      </DetailCard>
      <DetailCard
        rows={[
          { title: t('detail.group'), value: account.group },
          { title: t('detail.openAccountType'), value: account.open_account_type },
          {
            title: t('detail.credit'),
            value: withCode(String(account.credit ?? '-'), account.currency),
          },
        ]}
      />
      <DetailCard
        rows={[
          { title: t('detail.statusName'), ...states[Number(account.status) as 1 | 2] },
          {
            title: t('detail.applayTime'),
            value: formatDate(Number(account.create_time), 'YYYY-MM-DD HH:mm'),
          },
        ]}
      />
    </DetailSheet>
  );
}
