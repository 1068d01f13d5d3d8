/*
 * Wraps the view of a sheet in a component that looks the order up through useLiveOrder and hands
 * it on as a prop. While no order is found nothing is drawn, but that alone does not close the
 * sheet.
 */
import { useEffect, useEffectEvent, type ComponentType } from 'react';

import type { OpenOrderRecord } from '@/core/trading/types';
import { selectIsGone, useLiveOrder, type OrderKey } from '@/shared/trading/liveOrder';
import type { OrderKind } from '@/shared/trading/loadOrders';
import { useAppSelector } from '@/store/hooks';

interface OrderSheet extends OrderKey {
  isOpen: boolean;
  onClose: () => void;
}

/** Gives a sheet its order as it is now, and closes the sheet when the order is gone. */
export const ofOrder = <Props extends OrderSheet>(
  kind: OrderKind,
  View: ComponentType<Props & { order: OpenOrderRecord }>,
) =>
  function LiveSheet(sheet: Props) {
    const { source, ticket, isOpen, onClose } = sheet;
    const order = useLiveOrder(kind, { source, ticket }, isOpen);
    const isGone = useAppSelector(selectIsGone(kind, { source, ticket }));
    // Lets the effect call the newest onClose without running again whenever a parent passes a new
    // function.
    const close = useEffectEvent(onClose);
    useEffect(() => {
      if (isGone && isOpen) close();
    }, [isGone, isOpen]);
    return order && <View {...sheet} order={order} />;
  };
