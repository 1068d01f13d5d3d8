import { useRef, type ReactNode } from 'react';

import {
  SecurityVerification,
  type SecurityVerificationRef,
} from '@/components/security/SecurityVerification';
import type { PassageHeaders } from '@/core/api/securityApi';
import { useSubmission, type Submission } from '@/shared/changes/useSubmission';
import { passageHeaders, type ProtectedScene } from '@/shared/security/passageHeaders';

interface VerifiedRequest extends Omit<Submission, 'send'> {
  /**
   * As `send` of a submission. What it sends belongs to the press: the form may have changed when
   * the verification is passed.
   */
  send: (headers: PassageHeaders | undefined) => ReturnType<Submission['send']>;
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
  const { isBusy, isBusyNow, submit } = useSubmission();
  return {
    isBusy,
    start({ send, ...request }) {
      if (isBusyNow()) return;
      verification.current?.show({
        securityCode: scene,
        onSuccess: (key) => submit({ ...request, send: () => send(passageHeaders(scene, key)) }),
      });
    },
    verification: <SecurityVerification ref={verification} />,
  };
}
