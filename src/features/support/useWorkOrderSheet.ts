import { useState } from 'react';

import { useForm } from '@/components/forms/useForm';
import type { StackedSheet } from '@/components/sheets/sheetStack';
import type { Id } from '@/core/api/shapes';
import { useLatest } from '@/core/hooks/useLatest';
import { isUnanswered } from '@/core/http/envelope';
import { announce } from '@/shared/changes/announce';

import { tellUnsent } from './tellUnsent';

export interface WorkOrderSheet {
  kind: 'close' | 'reply';
  /** The work order's. */
  id: Id;
  /** Loads anew what the sheet has changed. */
  onSuccess: () => void;
}

export type WorkOrderSheetProps = WorkOrderSheet & StackedSheet<WorkOrderSheet>;

interface SheetFormOptions<Values extends object> extends Pick<
  Parameters<typeof useForm<Values>>[0],
  'initial' | 'check'
> {
  send: (values: Values) => Promise<unknown>;
  /** What the member reads once it is done. */
  success: string;
  /** What they read of a refusal, in place of the server's reason. */
  reason?: string;
}

/** The form of a sheet that changes a work order. One that was dismissed closes no other. */
export function useWorkOrderSheet<Values extends object>(
  { isOpen, onClose, onSuccess }: WorkOrderSheetProps,
  { initial, check, send, success, reason }: SheetFormOptions<Values>,
) {
  const isOpenRef = useLatest(isOpen);
  const [isUnsure, setUnsure] = useState(false);
  const form = useForm<Values>({
    initial,
    check,
    submit: (values) => announce(send(values), success, onSuccess),
    onDone() {
      if (isOpen) onClose();
    },
    onFailure(failure) {
      tellUnsent(failure, reason);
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
