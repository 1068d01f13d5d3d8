import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { FundPasswordField } from '@/shared/funding/FundPasswordField';

interface ConfirmCopyModalProps {
  isOpen: boolean;
  onClose: () => void;
  submitText: string;
  /** The signal. */
  name?: string;
  /** Sends the copy with the fund password. */
  send: (password: string) => Promise<unknown>;
  onSent: () => void;
  onFailure: (failure: unknown) => void;
}

const DIGITS = 6;

/** Asks for the fund password, anew at each opening. */
export function ConfirmCopyModal({
  isOpen,
  onClose,
  submitText,
  name,
  send,
  onSent,
  onFailure,
}: ConfirmCopyModalProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'confirmCopy' });
  const { values, set, reset, submit, isBusy } = useForm({
    initial: { password: '' },
    submit: ({ password }) => send(password),
    onDone: onSent,
    onFailure,
  });

  function close(): void {
    // From a closed sheet the same copy could be sent a second time.
    if (isBusy) return;
    reset();
    onClose();
  }

  return (
    <FormSheet isOpen={isOpen} onClose={close} title={submitText} subtitle={name}>
      <SheetForm
        submitText={t('confirm')}
        isBusy={isBusy}
        isDisabled={values.password.length < DIGITS}
        onSubmit={submit}
      >
        <FundPasswordField title={t('fundPassword')} onChange={(password) => set({ password })} />
      </SheetForm>
    </FormSheet>
  );
}
