import { useLoaded } from '@/components/lists/useLoaded';
import type { Id } from '@/core/api/shapes';
import {
  getWorkOrder,
  getWorkOrderSteps,
  type WorkOrder,
  type WorkOrderStep,
} from '@/core/api/workOrderApi';

/** All that was written, newest first; the member's question is the end of it. */
const withQuestion = (order: WorkOrder, steps: readonly WorkOrderStep[]): WorkOrderStep[] => [
  ...steps,
  {
    id: order.id,
    user_type: 1,
    create_time: order.create_time,
    reply_content: order.content,
    image_list: order.images,
  },
];

/** A work order with its conversation. */
export function useWorkOrder(id: Id) {
  const order = useLoaded([id], async ([id]) => {
    const { data } = await getWorkOrder({ id });
    return { data: data.list.list?.[0] };
  });
  const steps = useLoaded(order.data ? [id] : null, ([id]) => getWorkOrderSteps({ id }));
  const isKnown = steps.data !== undefined;
  return {
    order,
    steps,
    conversation: order.data && isKnown ? withQuestion(order.data, steps.data ?? []) : undefined,
  };
}
