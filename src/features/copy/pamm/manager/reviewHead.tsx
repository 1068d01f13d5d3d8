import type { TFunction } from 'i18next';
import { Text } from 'react-native';

import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { PammReviewRecord } from '@/core/api/pammManagerApi';
import { formatCurrency } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';
import { withColon } from '@/core/format/withColon';

import { productMoneyOf } from '../productMoney';

import { applyTypeOf } from './reviews';

/** What the card of an application and the head of its sheet have in common. */
export function headOf(application: PammReviewRecord, t: TFunction<'pamm'>) {
  const { amount, currency } = productMoneyOf(application);
  return {
    picture: application.strategy_profile_photo,
    name: application.pamm_name || '-',
    right: `${t('reviewList.labels.amount')} (${currency || '-'})`,
    tag: <StatusBadge text={t(`reviewList.applyTypes.${applyTypeOf(application)}`)} tone="info" />,
    id: orDash`${withColon(t('distributionDetails.labels.accountId'))} ${application.id}`,
    figure: <Text className="text-sm font-bold text-text-950">{formatCurrency(amount || 0)}</Text>,
  };
}
