import { useTranslation } from 'react-i18next';

import { VerificationCodeInput } from '@/components/forms/VerificationCodeInput';

import { boxClass, Field, TextField } from './Field';
import type { FieldError } from './useFieldErrors';

type Part = 'email' | 'code';

interface ProvenEmailProps {
  texts: Record<Part | `${Part}Placeholder`, string>;
  values: Record<Part, string>;
  onChange: (values: Partial<Record<Part, string>>) => void;
  errors: Partial<Record<Part, FieldError>>;
  /** Without a message the field loses its own. */
  showError: (field: Part, message?: string) => void;
  /** What is wrong with the address, before a code goes there. */
  checkEmail: (email: string) => string | undefined;
  /** Rejects when no code was sent. */
  sendCode: (email: string) => Promise<unknown>;
}

/** An e-mail address, and the code that shows whose it is. */
export function ProvenEmail({
  texts,
  values: { email, code },
  onChange,
  errors,
  showError,
  checkEmail,
  sendCode,
}: ProvenEmailProps) {
  const { t } = useTranslation('register');
  return (
    <>
      <TextField
        title={texts.email}
        error={errors.email}
        value={email}
        onChangeText={(email) => onChange({ email })}
        onFocus={() => showError('email')}
        placeholder={texts.emailPlaceholder}
        keyboardType="email-address"
        autoComplete="email"
      />
      <Field title={texts.code} error={errors.code}>
        <VerificationCodeInput
          aria-label={texts.code}
          value={code}
          onChangeText={(code) => onChange({ code })}
          onFocus={() => showError('code')}
          placeholder={texts.codePlaceholder}
          onValidateBeforeSend={() => {
            const error = checkEmail(email);
            showError('email', error);
            return !error;
          }}
          onSendCode={() => sendCode(email)}
          resendTemplate={t('resendTemplate')}
          className={boxClass(errors.code)}
        />
      </Field>
    </>
  );
}
