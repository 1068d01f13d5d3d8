import { StackActions } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { refreshSecurityConfig } from '@/components/dialogs/securityAlert/reminder';
import type { VerificationCodeInputRef } from '@/components/forms/CodeInput';
import { explainRefusedCode } from '@/components/security/explainRefusedCode';
import { saveGoogleCodeInfo } from '@/core/api/securityApi';
import { hideLoading, showLoading } from '@/core/events';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { hasAuthenticator } from '@/core/memberStatus';
import { navigationRef } from '@/core/navigation/navigationRef';
import { Toast } from '@/core/toast';
import { useLeaving } from '@/shared/changes/useLeaving';
import { memberShows, useSettling } from '@/shared/changes/useSettling';
import { passageHeaders } from '@/shared/security/passageHeaders';
import { forceUpdateUserInfo } from '@/store/session';

interface Secret {
  secret: string;
  passageKey?: string;
}

/** Past the screen that asked for the verification. */
const leaveBinding = () => navigationRef.dispatch(StackActions.pop(2));

/** Binds the app that makes its codes from the secret. */
export function useBinding({ secret, passageKey }: Secret) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'authenticator.next' });
  const input = useRef<VerificationCodeInputRef>(null);
  const [isBound, setBound] = useState(false);
  const { isLeaving, leave } = useLeaving(leaveBinding);
  const [isSaving, setSaving, isSavingNow] = useSyncedState(false);
  const settle = useSettling();

  async function send(code: string): Promise<boolean> {
    const saving = saveGoogleCodeInfo({ secret, code }, passageHeaders('bind_auth', passageKey));
    try {
      await settle(saving, memberShows(hasAuthenticator));
      void forceUpdateUserInfo();
      return true;
    } catch (failure) {
      explainRefusedCode(input.current, failure, t('codeError'));
      return false;
    }
  }

  async function save(code: string): Promise<void> {
    if (isSavingNow.current) return;
    setSaving(true);
    showLoading();
    const isAccepted = await send(code);
    hideLoading();
    setSaving(false);
    setBound(isAccepted);
    input.current?.setSuccess(isAccepted);
  }

  return {
    input,
    isBusy: isSaving || isLeaving,
    save: (code: string) => void save(code),

    /** Leaves for the screen from which the member came to bind an app. */
    finish(): void {
      if (!isBound) return input.current?.setError(t('enterCorrectCode'));
      void refreshSecurityConfig();
      Toast.success(t('bindSuccess'));
      leave();
    },
  };
}
