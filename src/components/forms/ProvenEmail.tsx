import { useTranslation } from 'react-i18next';

import { VerificationCodeInput } from '@/components/forms/VerificationCodeInput';

import { boxClass, Field, TextField } from './Field';
import type { FieldError } from './useFieldErrors';

type Part = 'email' | 'code';

interface ProvenEmailProps {
  /** Any form that holds both. */
  form: {
    field: (name: Part) => {
      value: string;
      error?: FieldError;
      onChangeText: (text: string) => void;
      onFocus: () => void;
    };
    showError: (name: 'email', message?: string) => void;
  };
  texts: Record<Part | `${Part}Placeholder`, string>;
  /** What is wrong with the address, before a code goes there. */
  checkEmail: (email: string) => string | undefined;
  /** Rejects when no code was sent. */
  sendCode: (email: string) => Promise<unknown>;
}

/** An e-mail address, and the code that shows whose it is. */
export function ProvenEmail({ form, texts, checkEmail, sendCode }: ProvenEmailProps) {
  const { t } = useTranslation('register');
  const email = form.field('email');
  const { error, ...code } = form.field('code');
  return (
    <>
      <TextField
        {...email}
        title={texts.email}
        placeholder={texts.emailPlaceholder}
        keyboardType="email-address"
        autoComplete="email"
      />
      <Field title={texts.code} error={error}>
        <VerificationCodeInput
          {...code}
          aria-label={texts.code}
          placeholder={texts.codePlaceholder}
          onValidateBeforeSend={() => {
            const error = checkEmail(email.value);
            form.showError('email', error);
            return !error;
          }}
          onSendCode={() => sendCode(email.value)}
          recipient={email.value}
          resendTemplate={t('resendTemplate')}
          className={boxClass(error)}
        />
      </Field>
    </>
  );
}
