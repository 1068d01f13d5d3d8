import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import {
  SecurityVerification,
  type SecurityVerificationRef,
} from '@/components/security/SecurityVerification';
import type { PassageHeaders } from '@/core/api/securityApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { Toast } from '@/core/toast';
import { passageHeaders, type ProtectedScene } from '@/shared/security/passageHeaders';
import { getLogin } from '@/store/session';

/** Long enough to read the message. */
const REST = 1000;

interface VerifiedRequest {
  /**
   * Gives what the member reads before the screen goes back; without a text it stays. What it sends
   * belongs to the press: the form may have changed when the verification is passed.
   */
  send: (headers: PassageHeaders | undefined) => Promise<string | undefined>;
  onFailure: (failure: unknown) => void;
  /** Runs once the request has ended, and when the member gives the verification up. */
  onEnd?: () => void;
}

interface Verified {
  /** From the end of the verification until the screen has gone back, or the request has failed. */
  isBusy: boolean;
  start: (request: VerifiedRequest) => void;
  /** Has to stand on the screen. */
  verification: ReactNode;
}

/** Has the member verify an operation, sends its request once, says that it is done, and goes back. */
export function useVerifiedRequest(scene: ProtectedScene): Verified {
  const verification = useRef<SecurityVerificationRef>(null);
  const [isSending, setSending, isSendingNow] = useSyncedState(false);
  const [isDone, setDone] = useState(false);
  const { goBack } = useAppNavigation();

  // A member who has moved on is not taken back: the screen goes when they return to it.
  const isInFront = useScreenFocus();
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (!isDone || !isInFront) return;
    const timer = setTimeout(leave, REST);
    return () => clearTimeout(timer);
  }, [isDone, isInFront]);

  async function send(request: VerifiedRequest, passageKey: string | undefined): Promise<void> {
    const login = getLogin();
    // Nobody else is told of it.
    const isTheirs = () => getLogin() === login;
    setSending(true);
    try {
      const message = await request.send(passageHeaders(scene, passageKey));
      if (message && isTheirs()) {
        Toast.success(message);
        setDone(true);
      }
    } catch (failure) {
      if (isTheirs()) request.onFailure(failure);
    }
    setSending(false);
    request.onEnd?.();
  }

  return {
    isBusy: isSending || isDone,
    start(request) {
      if (isSendingNow.current || isDone) return;
      verification.current?.show({
        securityCode: scene,
        onSuccess: (passageKey) => void send(request, passageKey),
        // It is called after a success too.
        onClose: () => !isSendingNow.current && request.onEnd?.(),
      });
    },
    verification: <SecurityVerification ref={verification} />,
  };
}
