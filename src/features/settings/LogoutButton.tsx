import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess, type AlertDialogRef } from '@/components/dialogs/ActionsheetSuccess';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { loginOut } from '@/core/api/signInApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import { logout } from '@/store/logout';
import { getLogin } from '@/store/session';

/** Signs out on the server first: whoever it refuses stays signed in here too. */
export function LogoutButton() {
  const { t } = useTranslation('settings', { keyPrefix: 'logout' });
  const dialog = useRef<AlertDialogRef>(null);
  const [isRunning, setRunning, isRunningNow] = useSyncedState(false);

  async function signOut(): Promise<void> {
    if (isRunningNow.current) return;
    setRunning(true);
    const login = getLogin();
    try {
      await loginOut();
      // Whoever has signed in meanwhile stays.
      if (getLogin() === login) await logout();
    } catch (failure) {
      tellRefusal(failure);
    }
    setRunning(false);
  }

  return (
    <>
      <Button
        variant="link"
        className="h-12 w-full"
        disabled={isRunning}
        onPress={() => dialog.current?.open()}
      >
        {isRunning && <ButtonSpinner />}
        <ButtonText className="text-error-500">{t('button')}</ButtonText>
      </Button>
      <ActionsheetSuccess
        ref={dialog}
        title={t('title')}
        label={t('confirm')}
        onConfirm={() => void signOut()}
      />
    </>
  );
}
