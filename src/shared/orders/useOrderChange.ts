import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { Toast } from '@/core/toast';
import { POINT_TYPE } from '@/core/trading/constants';
import type { Numeric } from '@/core/trading/types';
import { useRecordChange } from '@/shared/changes/useRecordChange';
import { useAppSelector } from '@/store/hooks';
import { selectAccountServerName } from '@/store/slice/AccountSlice';

import { changeOrder, type OrderChange } from './changeOrder';
import type { LevelKind, Levels } from './levels';
import type { OneOrderProps } from './orderSheets';

interface Values extends Levels {
  /** The trigger price of a pending order, once the member has entered one. */
  price?: Numeric;
}

const NO_LEVEL = { value: 0, unit: POINT_TYPE.PRICE };

/** The form of a sheet that changes the prices of an order. */
export function useOrderChange(
  { order, source, isOpen, onClose }: OneOrderProps<'change' | 'changePending'>,
  /** What changes, or the first value that is not allowed. */
  find: (values: Values) => OrderChange | LevelKind | 'price',
) {
  const { t } = useTranslation('order');
  const refusals = {
    price: t('targetProfit.errors.invalidPendingPrice'),
    takeProfit: t('targetProfit.errors.invalidTpValue'),
    stopLoss: t('targetProfit.errors.invalidSlValue'),
  };

  // Of two changes on their way the answers could change places, and the order would show the older one.
  const record = useRecordChange('order');
  const id = `${useAppSelector(selectAccountServerName)}/${order.TICKET}`;

  async function submit(values: Values): Promise<boolean> {
    const change = find(values);
    if (typeof change === 'string') {
      Toast.error(refusals[change]);
    } else if (Object.keys(change).length === 0) {
      Toast.error(t('targetProfit.errors.noParameterChange'));
    } else {
      return record.change(id, { send: () => changeOrder(order, source, change) });
    }
    return false;
  }

  return useForm<Values, boolean>({
    initial: { takeProfit: NO_LEVEL, stopLoss: NO_LEVEL },
    submit,
    isResting: record.isChanging(id),
    onDone() {
      // Another sheet may be open by now.
      if (isOpen) onClose();
    },
  });
}
