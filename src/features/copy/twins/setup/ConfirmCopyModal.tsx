import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { FundPasswordField } from '@/shared/funding/FundPasswordField';

interface ConfirmProps {
  submitText: string;
  /** Sends the copy with the fund password. */
  send: (password: string) => Promise<unknown>;
  onSent: () => void;
  onFailure: (failure: unknown) => void;
}

interface ConfirmCopyModalProps extends ConfirmProps {
  isOpen: boolean;
  onClose: () => void;
  /** The signal. */
  name?: string;
}

/** Asks for the fund password, anew at each opening. */
export const ConfirmCopyModal = ({ isOpen, onClose, name, ...confirm }: ConfirmCopyModalProps) => (
  <FormSheet isOpen={isOpen} onClose={onClose} title={confirm.submitText} subtitle={name}>
    <Confirm {...confirm} />
  </FormSheet>
);

const DIGITS = 6;

function Confirm({ submitText, send, onSent, onFailure }: ConfirmProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'confirmCopy' });
  const { values, set, submit, isBusy } = useForm({
    initial: { password: '' },
    submit: ({ password }) => send(password),
    onDone: onSent,
    onFailure,
  });
  return (
    <SheetForm
      submitText={t('confirm')}
      isBusy={isBusy}
      isDisabled={values.password.length < DIGITS}
      onSubmit={submit}
    >
      <FundPasswordField title={t('fundPassword')} onChange={(password) => set({ password })} />
    </SheetForm>
  );
}
