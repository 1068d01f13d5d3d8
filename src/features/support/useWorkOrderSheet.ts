import { useState } from 'react';

import { useForm } from '@/components/forms/useForm';
import { useLatest } from '@/core/hooks/useLatest';
import { isUnanswered } from '@/shared/funding/tellFailure';

import { sendWorkOrder, tellUnsent } from './sendWorkOrder';
import type { WorkOrderSheetProps } from './workOrderSheets';

interface SheetFormOptions<Values extends object> extends Pick<
  Parameters<typeof useForm<Values>>[0],
  'initial' | 'check'
> {
  send: (values: Values) => Promise<unknown>;
  /** What the member reads once it is done. */
  success: string;
  /** What they read of a refusal, in place of the server's reason. */
  refused?: string;
}

/** The form of a sheet that changes a work order. One that was dismissed closes no other. */
export function useWorkOrderSheet<Values extends object>(
  { isOpen, onClose, onSuccess }: WorkOrderSheetProps,
  { initial, check, send, success, refused }: SheetFormOptions<Values>,
) {
  const isOpenRef = useLatest(isOpen);
  const [isUnsure, setUnsure] = useState(false);
  const form = useForm<Values>({
    initial,
    check,
    async submit(values) {
      await sendWorkOrder(() => send(values), success);
      onSuccess();
    },
    onDone() {
      if (isOpen) onClose();
    },
    onFailure(failure) {
      tellUnsent(refused ? { ...(failure as object), message: refused } : failure);
      if (!isUnanswered(failure)) return;
      if (isOpenRef.current) setUnsure(true);
      else onSuccess();
    },
  });
  return {
    ...form,
    sheet: {
      isOpen,
      onClose() {
        onClose();
        // The member will look whether it has arrived after all.
        if (isUnsure) onSuccess();
      },
    },
  };
}
