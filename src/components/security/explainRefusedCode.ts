import type { VerificationCodeInputRef } from '@/components/forms/CodeInput';
import { failureMessage, isEnvelope } from '@/core/http/envelope';
import { Toast } from '@/core/toast';

/** Says under a code why the server did not take it. `refusal` is for a wrong one. */
export function explainRefusedCode(
  input: VerificationCodeInputRef | null,
  failure: unknown,
  refusal: string,
): void {
  const message = failureMessage(failure);
  // Without an answer nobody knows whether the code is right.
  if (!isEnvelope(failure)) return input?.setError(message ?? refusal, true);
  input?.setError(refusal);
  // The server may know more: that the code has expired, say.
  if (message) Toast.error(message);
}
