import { useRef } from 'react';

import {
  SecurityVerification,
  type SecurityVerificationRef,
} from '@/components/security/SecurityVerification';
import type { PassageHeaders } from '@/core/api/securityApi';
import type { Id } from '@/core/api/shapes';
import type { RecordChange } from '@/shared/changes/useRecordChange';
import { useSubmission } from '@/shared/changes/useSubmission';
import { passageHeaders, type ProtectedScene } from '@/shared/security/passageHeaders';

interface VerifiedChange<Reply> extends Omit<RecordChange<Reply>, 'send'> {
  /** What it sends belongs to the press: the form may have changed when the verification is passed. */
  send: (headers: PassageHeaders | undefined) => Promise<Reply | false>;
}

/** As `useSubmission`, for changes that the member has to verify first. */
export function useVerifiedRequest(
  scene: ProtectedScene,
  ...submission: Parameters<typeof useSubmission>
) {
  const verification = useRef<SecurityVerificationRef>(null);
  const { isBusy, isChanging, send: submit } = useSubmission(...submission);
  return {
    isChanging,
    /** From the end of the verification until the change has failed, or the screen has gone back. */
    isBusy,
    start<Reply>(id: Id, { send, ...change }: VerifiedChange<Reply>): void {
      if (isBusy || isChanging(id)) return;
      verification.current?.show({
        securityCode: scene,
        onSuccess: (key) =>
          void submit(id, { ...change, send: () => send(passageHeaders(scene, key)) }),
      });
    },
    /** Has to stand on the screen. */
    verification: <SecurityVerification ref={verification} />,
  };
}
