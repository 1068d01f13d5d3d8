/*
 * Sums up a work order in a card: account, status badge, type and creation time on top, and a list
 * of further details below. The reopen button appears only for a status that canReopen accepts,
 * and its success is passed up through onReopened, since the parent owns the data.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { InfoList, type InfoListRow } from '@/components/lists/InfoList';
import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';
import { DashedDivider } from '@/components/widgets/DashedDivider';
import type { WorkOrder } from '@/core/api/workOrderApi';
import { timestampToFullDateTime } from '@/core/format/date';

import { ReopenButton } from './ReopenButton';
import { WorkOrderBadge } from './WorkOrderBadge';
import { canReopen, EVALUATIONS } from './workOrderLooks';

interface WorkOrderHeaderProps {
  order: WorkOrder;
  onReopened: () => void;
}

/** What is known of a work order beside its conversation. */
export function WorkOrderHeader({ order, onReopened }: WorkOrderHeaderProps) {
  const { t } = useTranslation('workOrderCenter');
  // Number lets a rating that arrives as text match, as "3" becomes 3 before the strict
  // comparison. Without a match this is undefined, and the satisfaction row has an empty value.
  const evaluation = EVALUATIONS.find(({ value }) => value === Number(order.evaluate_type));
  // Rows that do not apply are false and are filtered out before the list is drawn. The double
  // negation matters: an order_id of '' becomes false and is dropped, while a bare '' would pass
  // the filter, which removes only false. The satisfaction row depends on the status, not on a
  // rating, so it can appear blank.
  const rows: (InfoListRow | false)[] = [
    { title: t('detail.urgency'), value: order.time_trans },
    { title: t('detail.orderNo'), value: order.id },
    !!order.order_id && { title: t('detail.relatedOrderNo'), value: order.order_id },
    !!order.closed_user_name && { title: t('detail.closePerson'), value: order.closed_user_name },
    Number(order.status) !== 0 && {
      title: t('detail.satisfaction'),
      value: evaluation ? t(`detail.evaluationLevel.${evaluation.text}`) : '',
      valueClassName: cn('text-xs', evaluation?.textClass),
    },
    !!order.evaluate_content && { title: t('detail.evaluation'), value: order.evaluate_content },
  ];

  return (
    <Card className="gap-3">
      <View className="gap-1">
        <View className="flex-row items-center gap-2">
          {!!order.account && (
            <Text className="shrink text-base font-bold text-text-900">{order.account}</Text>
          )}
          <WorkOrderBadge status={order.status} />
          {canReopen(order.status) && <ReopenButton id={order.id} onReopened={onReopened} />}
        </View>
        <View className="flex-row flex-wrap gap-x-2">
          <Text className="text-xs text-text-700">{order.type_trans}</Text>
          <Text className="text-xs text-text-500">
            {timestampToFullDateTime(order.create_time)}
          </Text>
        </View>
      </View>
      <DashedDivider />
      <InfoList data={rows.filter((row) => row !== false)} />
    </Card>
  );
}
