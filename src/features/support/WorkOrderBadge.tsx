import { useTranslation } from 'react-i18next';

import { StatusBadge } from '@/components/widgets/StatusBadge';

import { getStatusLook } from './workOrderLooks';

/** How far the support has come with a work order. */
export function WorkOrderBadge({ status }: { status: number | string }) {
  const { t } = useTranslation('workOrderCenter');
  const { text, tone } = getStatusLook(status);
  return <StatusBadge text={t(`status.${text}`)} tone={tone} className="shrink-0 self-center" />;
}
