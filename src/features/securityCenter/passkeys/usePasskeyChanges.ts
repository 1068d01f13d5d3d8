import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { refreshSecurityConfig } from '@/components/dialogs/securityAlert/reminder';
import type { SecurityVerificationRef } from '@/components/security/SecurityVerification';
import { delCredential, type PasskeyCredential } from '@/core/api/securityApi';
import { hideLoading, showLoading } from '@/core/events';
import { usePasskey } from '@/core/hooks/usePasskey';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import { failureMessage, isEnvelope, isLoginExpired } from '@/core/http/envelope';
import { hasPasskeys } from '@/core/security/passkeys';
import { Toast } from '@/core/toast';
import { passageHeaders } from '@/shared/security/passageHeaders';
import { forceUpdateUserInfo, getLogin } from '@/store/session';

/** The passkey that was pressed, whatever the list holds by the time the member confirms. */
interface Deletion {
  passkey: PasskeyCredential;
  passageKey?: string;
}

/** Adds and deletes passkeys, each time after the member has proved who they are. */
export function usePasskeyChanges(getPasskeyList: () => void) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'accesskey' });
  const verification = useRef<SecurityVerificationRef>(null);
  const { isLoading: isRegistering, register } = usePasskey();
  const [deletion, setDeletion] = useState<Deletion>();
  const [isDeleting, setDeleting, isDeletingNow] = useSyncedState(false);

  function settle(login: ReturnType<typeof getLogin>, message: string): void {
    // Whoever is signed in by now has changed nothing.
    if (getLogin() !== login) return;
    getPasskeyList();
    void refreshSecurityConfig();
    void forceUpdateUserInfo();
    Toast.success(message);
  }

  /** The registration outlives whatever sheet it was started from. */
  async function add(
    message: string,
    { onClose, onRunning }: { onClose?: () => void; onRunning?: (isRunning: boolean) => void },
  ): Promise<void> {
    if (!(await hasPasskeys())) return;
    verification.current?.show({
      securityCode: 'add_credential',
      onClose,
      async onSuccess(passageKey) {
        const login = getLogin();
        onRunning?.(true);
        const reply = await register(passageKey);
        onRunning?.(false);
        if (reply) settle(login, message);
      },
    });
  }

  async function deletePasskey(deletion: Deletion): Promise<void> {
    if (isDeletingNow.current) return;
    const { passkey, passageKey } = deletion;
    const login = getLogin();
    setDeleting(true);
    try {
      await delCredential({ id: passkey.id }, passageHeaders('add_credential', passageKey));
      settle(login, t('deleteSuccess'));
    } catch (failure) {
      if (failureMessage(failure)) tellRefusal(failure);
      else if (!isLoginExpired(failure)) Toast.error(t('deleteFailed'));
      // Without an answer only the list knows whether it is still there.
      if (!isEnvelope(failure)) getPasskeyList();
    }
    setDeleting(false);
    setDeletion((open) => (open === deletion ? undefined : open));
  }

  return {
    verification,
    isRegistering,
    addPasskey: (onClose: () => void) => void add(t('addSuccess'), { onClose }),
    /** To the server this device gets another passkey, whichever one is to be replaced. */
    resetPasskey: () =>
      void add(t('resetSuccess'), {
        onRunning: (isRunning) => (isRunning ? showLoading() : hideLoading()),
      }),

    handleDeleteClick: (passkey: PasskeyCredential) =>
      verification.current?.show({
        securityCode: 'add_credential',
        onSuccess: (passageKey) => setDeletion({ passkey, passageKey }),
      }),
    /** What the dialog before a deletion needs. */
    question: {
      isOpen: deletion !== undefined,
      rightButtonLoading: isDeleting,
      onConfirm: () => void (deletion && deletePasskey(deletion)),
      onCancel: () => setDeletion(undefined),
    },
  };
}
