import { useTranslation } from 'react-i18next';

import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { MemberType } from '@/core/api/ibCustomersApi';

/** Says whether a member is an introducing broker or a direct customer, and nothing of others. */
export function MemberBadge({ type }: { type: MemberType | undefined }) {
  const { t } = useTranslation('ibCustomer');
  if (type === 'agent')
    return <StatusBadge tone="primary" text="IB" className="shrink-0 self-center" />;
  return type === 'direct' ? (
    <StatusBadge tone="success" text={t('badge.direct')} className="shrink-0 self-center" />
  ) : null;
}
