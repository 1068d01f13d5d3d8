import type {
  DeviceInfo,
  LoginRiskChallenge,
  SecurityPolicy,
  StepUpHeaders,
  VerificationType,
} from '@/core/api/securityApi';
import type { Factors, NoticeKind, Step } from '@/core/security/policy';

export interface VerificationOptions extends StepUpHeaders {
  /** The operation to verify. */
  securityCode: string;
  /** Receives the key for the protected request, or none when the operation needs no verification. */
  onSuccess?: (passageKey?: string) => void;
  /** Called after every success, and when the user gives up. */
  onClose?: () => void;
  /** Called when the verification starts, and again when it asks for codes. */
  onOpen?: () => void;
  /** What the server said when it refused the sign-in that is verified. */
  loginData?: LoginRiskChallenge;
  /** Tells somebody who signs in what they should have bound, since they cannot bind it now. */
  onFlow?: boolean;
}

export interface VerificationState {
  view: 'closed' | 'choice' | 'codes' | 'waiting' | 'refused';
  factors?: Factors;
  policy?: SecurityPolicy;
  steps: readonly Step[];
  /** The inputs that the server has accepted. */
  passed: readonly string[];
  /** The device that has to agree. */
  mainDevice?: DeviceInfo;
  /** What the member has to bind first. */
  missing?: readonly VerificationType[];
  notice?: { kind: NoticeKind; isNewDevice: boolean };
}

export const CLOSED: VerificationState = {
  view: 'closed',
  factors: undefined,
  policy: undefined,
  steps: [],
  passed: [],
  mainDevice: undefined,
  missing: undefined,
  notice: undefined,
};
