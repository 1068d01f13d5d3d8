import { useEffect, useRef, useState } from 'react';

import { useIsHere } from '@/components/hooks/useIsHere';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import type { SecurityVerificationRef } from '@/components/security/SecurityVerification';
import { createGoogleCodeInfo } from '@/core/api/securityApi';
import { failureMessage, isLoginExpired } from '@/core/http/envelope';
import { hasAuthenticator } from '@/core/memberStatus';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { getToastMessages } from '@/core/texts';
import { Toast } from '@/core/toast';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

/** Gives the secret of one visit. Only after a failure is the server asked for another. */
function createSecretSource() {
  let asked: ReturnType<typeof createGoogleCodeInfo> | undefined;
  return async () => {
    asked ??= createGoogleCodeInfo();
    try {
      return (await asked).data;
    } catch (failure) {
      asked = undefined;
      throw failure;
    }
  };
}

/** Leads a verified member on to the secret for their authenticator app. */
export function useNewSecret() {
  const verification = useRef<SecurityVerificationRef>(null);
  const [getSecret] = useState(createSecretSource);
  const [isBusy, setBusy] = useState(false);
  const { navigate, goBack } = useAppNavigation();
  const isHere = useIsHere();

  // Pressing "Continue" tells of a failure.
  useEffect(() => void getSecret().catch(() => {}), [getSecret]);

  // Who comes back from binding one has nothing left to do here.
  const member = useAppSelector(selectUserInfo);
  const isDone = useScreenFocus() && Boolean(member && hasAuthenticator(member));
  useEffect(() => {
    if (isDone) goBack();
  }, [isDone, goBack]);

  async function proceed(): Promise<void> {
    setBusy(true);
    try {
      const { secret, username } = await getSecret();
      verification.current?.show({
        securityCode: 'bind_auth',
        onSuccess(passageKey) {
          if (isHere.current) navigate('googleAuthenticatorNext', { secret, username, passageKey });
        },
      });
    } catch (failure) {
      if (!isLoginExpired(failure)) {
        Toast.error(failureMessage(failure) ?? getToastMessages().SYSTEM_BUSY);
      }
    }
    setBusy(false);
  }

  return { verification, isBusy, proceed: () => void proceed() };
}
