/*
 * Shows a sheet that collects the fund password and hands it to `onConfirm`. The outer component
 * keeps the sheet's own props and passes the rest to `Confirmation`, which holds the typed text
 * and leaves the submit button disabled until `isWhole` accepts it.
 */
import { useState } from 'react';

import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { FundPasswordField } from '@/shared/funding/FundPasswordField';

import { isWhole } from '../../pieces/money/fundPassword';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

interface ConfirmationProps {
  product: TwinProduct;
  isBusy: boolean;
  onConfirm: (password: string) => void;
}

interface ConfirmCopyModalProps extends ConfirmationProps {
  isOpen: boolean;
  onClose: () => void;
  submitText: string;
  /** The signal. */
  name?: string;
}

/** Asks for the fund password, anew at each opening. */
export const ConfirmCopyModal = ({
  isOpen,
  onClose,
  submitText,
  name,
  ...confirmation
}: ConfirmCopyModalProps) => (
  <FormSheet isOpen={isOpen} onClose={onClose} title={submitText} subtitle={name}>
    <Confirmation {...confirmation} />
  </FormSheet>
);

function Confirmation({ product, isBusy, onConfirm }: ConfirmationProps) {
  const t = useTwinText(product, 'tabs');
  // Kept inside the sheet's content, not in `ConfirmCopyModal`, so that it is lost when that
  // content unmounts. Moved up, it would outlive a closed sheet.
  const [password, setPassword] = useState('');
  return (
    <SheetForm
      submitText={t('confirmCopy.confirm')}
      isBusy={isBusy}
      isDisabled={!isWhole(password)}
      onSubmit={() => onConfirm(password)}
    >
      <FundPasswordField title={t('confirmCopy.fundPassword')} onChange={setPassword} />
    </SheetForm>
  );
}
