/*
 * Asks for a passkey's new name in a sheet and sends it to the server. `ChangekeyName` keeps the
 * open state and the title, and passes the rest to `NameForm`, which checks, submits and closes
 * through `onDone`. A refused name keeps the sheet open.
 */
import { useTranslation } from 'react-i18next';

import { CountedField } from '@/components/forms/CountedField';
import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { updatePassKeyName } from '@/core/api/securityApi';
import type { Id } from '@/core/api/shapes';
import { announce } from '@/shared/changes/announce';

const NAME_LENGTH = 30;

interface ChangekeyNameProps {
  isOpen: boolean;
  onClose: () => void;
  getPasskeyList: () => void;
  /** The passkey that gets the name. */
  itemId: Id | undefined;
}

export function ChangekeyName({ isOpen, onClose, ...form }: ChangekeyNameProps) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'accesskey' });
  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={t('renameTitle')}>
      <NameForm onClose={onClose} {...form} />
    </FormSheet>
  );
}

function NameForm({ onClose, getPasskeyList, itemId }: Omit<ChangekeyNameProps, 'isOpen'>) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'accesskey' });
  const { field, isBusy, submit } = useForm({
    initial: { keyName: '' },
    // Spaces alone count as no name: "   " trims to "" and gets the error, so no request is made.
    check: ({ keyName }) => ({ keyName: keyName.trim() ? undefined : t('keyNameRequired') }),
    async submit({ keyName }) {
      // The owner has no id to give while no passkey is chosen.
      if (itemId === undefined) return;
      const change = updatePassKeyName({ id: itemId, name: keyName });
      // Awaited, so the form stays busy until the change is settled; the list reload is handed
      // over along with the message.
      await announce(change, t('saveSuccess'), getPasskeyList);
    },
    onDone: onClose,
  });
  return (
    <SheetForm submitText={t('save')} isBusy={isBusy} onSubmit={submit}>
      <CountedField
        {...field('keyName')}
        title={t('keyNameLabel')}
        placeholder={t('keyNamePlaceholder')}
        maxLength={NAME_LENGTH}
        onSubmitEditing={submit}
      />
    </SheetForm>
  );
}
