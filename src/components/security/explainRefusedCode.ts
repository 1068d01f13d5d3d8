import type { VerificationCodeInputRef } from '@/components/forms/CodeInput';
import { failureMessage, isEnvelope } from '@/core/http/envelope';

/**
 * Says under a code why the server did not take it: in its own words, as it may know that the code has
 * expired, or else as a wrong one.
 */
export const explainRefusedCode = (
  input: VerificationCodeInputRef | null,
  failure: unknown,
  refusal: string,
): void =>
  // Without an answer nobody knows whether the code is right.
  input?.setError(failureMessage(failure) ?? refusal, !isEnvelope(failure));
