import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Button, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { WorkOrder } from '@/core/api/workOrderApi';
import { timestampToFullDateTime } from '@/core/format/date';

import type { WorkOrderSheet } from './useWorkOrderSheet';
import { WorkOrderBadge } from './WorkOrderBadge';
import { getTimeClass, isOpenStatus } from './workOrderLooks';

interface WorkOrderRowProps {
  order: WorkOrder;
  /** Opens the conversation. */
  onPress: () => void;
  onAct: (kind: WorkOrderSheet['kind']) => void;
}

export function WorkOrderRow({ order, onPress, onAct }: WorkOrderRowProps) {
  const { t } = useTranslation('workOrderCenter');
  return (
    <Card className="mb-3 p-0">
      <Pressable role="button" onPress={onPress} className="gap-2 p-3 active:opacity-60">
        <View className="flex-row items-center justify-between gap-2">
          <Text className="shrink text-sm font-bold text-text-900">{order.account}</Text>
          <WorkOrderBadge status={order.status} />
        </View>
        <View className="flex-row flex-wrap items-center gap-2">
          <StatusBadge text={order.time_trans} {...getTimeClass(order.time)} />
          <StatusBadge text={order.type_trans} tone="neutral" />
          <Text className="text-xs text-text-500">
            {timestampToFullDateTime(order.create_time)}
          </Text>
        </View>
        <Text className="text-xs text-text-500">{t('list.issueDesc')}</Text>
        <Text className="text-sm text-text-900">{order.content}</Text>
      </Pressable>
      {isOpenStatus(order.status) && (
        <View className="mx-3 flex-row justify-end gap-2 border-t border-border-100 py-2">
          <Button variant="outline" className="h-8 min-w-16 px-3" onPress={() => onAct('close')}>
            <ButtonText className="text-xs">{t('detail.close')}</ButtonText>
          </Button>
          <Button className="h-8 min-w-16 px-3" onPress={() => onAct('reply')}>
            <ButtonText className="text-xs">{t('detail.reply')}</ButtonText>
          </Button>
        </View>
      )}
    </Card>
  );
}
