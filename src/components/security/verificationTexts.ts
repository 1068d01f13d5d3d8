import type { IconName } from '@/components/theme/Icon';
import type { VerificationType } from '@/core/api/securityApi';
import { leftToRight } from '@/core/format/leftToRight';
import type { Factors } from '@/core/security/policy';

/** What each way to verify is called in the different places, as keys of "securityCenter". */
export const VERIFICATION_TEXTS = {
  email_validate: {
    icon: 'mail',
    label: 'securityVerification.verificationTypes.emailValidate',
    description: 'securityVerification.descriptions.emailVerification',
    inputTitle: 'securityVerification.labels.emailVerificationCode',
    toBind: 'securityVerification.bindPrompt.email',
  },
  sms_validate: {
    icon: 'phone',
    label: 'securityVerification.verificationTypes.smsValidate',
    description: 'securityVerification.descriptions.phoneVerification',
    inputTitle: 'securityVerification.labels.smsVerificationCode',
    toBind: 'securityVerification.bindPrompt.phone',
  },
  app_validate: {
    icon: 'secret-key',
    label: 'securityVerification.verificationTypes.appValidate',
    description: 'securityVerification.descriptions.authenticatorApp',
    inputTitle: 'securityVerification.labels.authenticatorApp',
    toBind: 'securityVerification.bindPrompt.app',
  },
  biometric_validate: {
    icon: 'key-user',
    label: 'securityVerification.verificationTypes.biometricValidate',
    description: 'securityVerification.descriptions.googlePasskey',
    inputTitle: 'securityVerification.labels.passkeyVerification',
    toBind: 'securityVerification.bindPrompt.biometric',
  },
} as const satisfies Record<VerificationType, { icon: IconName } & Record<string, string>>;

/** Shows where the code of a way to verify is sent. */
export function addressOf(type: VerificationType, factors: Factors | undefined): string {
  if (type === 'email_validate') return factors?.email ?? '';
  return type === 'sms_validate' && factors?.phone ? leftToRight(factors.phone) : '';
}

/** The name of what the member lacks, which the server may know better than this app. */
export const nameToBind = (type: VerificationType) =>
  type in VERIFICATION_TEXTS
    ? VERIFICATION_TEXTS[type].toBind
    : 'securityVerification.bindPrompt.default';
