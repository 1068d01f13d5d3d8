/*
 * Offers to reopen a work order after a confirmation: the button opens the dialog, and confirming
 * there sends the request. The dialog does not close on the press itself but waits for the answer,
 * showing that it is loading, and both success and failure then close it.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { useForm } from '@/components/forms/useForm';
import { Button, ButtonText } from '@/components/ui/Button';
import type { Id } from '@/core/api/shapes';
import { reopenWorkOrder } from '@/core/api/workOrderApi';
import { tellRefusal } from '@/core/http/client';
import { Toast } from '@/core/toast';

interface ReopenButtonProps {
  /** The work order's. */
  id: Id;
  onReopened: () => void;
}

export function ReopenButton({ id, onReopened }: ReopenButtonProps) {
  const { t } = useTranslation('workOrderCenter', { keyPrefix: 'detail' });
  const [isAsking, setAsking] = useState(false);
  // There are no fields to fill in, so the initial values are empty; the form supplies the busy
  // state and the two outcomes.
  const { isBusy, submit } = useForm({
    initial: {},
    submit: () => reopenWorkOrder({ id }),
    onDone({ data }) {
      setAsking(false);
      // An answer without data ends here, with neither the toast nor the parent's reload.
      if (!data) return;
      Toast.success(t('activateSuccess'));
      onReopened();
    },
    onFailure(failure) {
      setAsking(false);
      tellRefusal(failure);
    },
  });

  return (
    <>
      <Button
        variant="outline"
        className="ms-auto h-8 px-3"
        disabled={isBusy}
        onPress={() => setAsking(true)}
      >
        <ButtonText className="text-xs">{t('activate')}</ButtonText>
      </Button>
      <ActionsheetSuccess
        isOpen={isAsking}
        title={t('activateDialogTitle')}
        label={t('activateDialogTip')}
        rightButtonCloseOnPress={false}
        rightButtonLoading={isBusy}
        onCancel={() => setAsking(false)}
        onConfirm={submit}
      />
    </>
  );
}
