import type { TFunction } from 'i18next';
import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { StatusBadge, type StatusTone } from '@/components/widgets/StatusBadge';
import type { PammApplication } from '@/core/api/pammHoldingsApi';
import { formatDate } from '@/core/format/date';
import { withCode } from '@/core/format/money';
import { formatCurrency } from '@/core/format/number';
import { withColon } from '@/core/format/withColon';
import type { Numeric } from '@/core/trading/types';

import { productMoneyOf } from '../productMoney';

import { statusOf, typeOf } from './applications';

const TONES: Record<NonNullable<ReturnType<typeof statusOf>>, StatusTone> = {
  pendingReview: 'info',
  success: 'success',
  rejected: 'error',
};

export const timeText = (time?: Numeric): string => formatDate(time, 'YYYY-MM-DD HH:mm');

export const MoneyText = ({ children }: { children: ReactNode }) => (
  <Text className="shrink-0 text-sm font-bold text-text-950">{children}</Text>
);

/** What the card of an application and the head of its sheet have in common. */
export function headOf(application: PammApplication, t: TFunction<'pamm'>) {
  const status = statusOf(application);
  const type = typeOf(application);
  const { amount, currency } = productMoneyOf(application);
  return {
    picture: application.profile_photo,
    name: application.pamm_name || '-',
    tag: (
      <>
        <StatusBadge
          text={status ? t(`subscribe.statusOptions.${status}`) : '-'}
          tone={status ? TONES[status] : 'neutral'}
        />
        <StatusBadge text={type ? t(`subscribe.typeOptions.${type}`) : '-'} tone="neutral" />
      </>
    ),
    id: `${withColon(t('distributionDetails.labels.accountId'))} ${application.apply_id ?? '-'}`,
    money: withCode(formatCurrency(amount ?? 0), currency),
  };
}
