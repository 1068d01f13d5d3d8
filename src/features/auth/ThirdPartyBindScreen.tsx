import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { ProvenEmail } from '@/components/forms/ProvenEmail';
import { useFieldErrors } from '@/components/forms/useFieldErrors';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { bindMember, sendBindCode } from '@/core/api/signInApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { isEmailAddress } from '@/shared/security/emailAddress';

import { AuthPage } from './AuthPage';
import { completeSignIn, receiveTokens } from './completeSignIn';
import { Heading } from './Heading';
import { IdentityRow } from './IdentityRow';

/** Gives an identity of another service to a member who proves their e-mail address. */
export default function ThirdPartyBindScreen() {
  const { t } = useTranslation(['thirdParty', 'forgetPassword']);
  const { params: identity } = useAppRoute('thirdPartyBind');
  const { bind_id } = identity;
  const [form, setForm] = useState({ email: '', code: '' });
  const [isBusy, setBusy] = useState(false);
  const { errors, check, show } = useFieldErrors<keyof typeof form>();

  const emailError = (email: string) =>
    isEmailAddress(email) ? undefined : t('errorEmailInvalid');

  async function submit() {
    const isValid = check({
      email: emailError(form.email),
      code: form.code.trim() ? undefined : t('forgetPassword:codeRequired'),
    });
    if (!isValid || isBusy) return;
    setBusy(true);
    try {
      const binding = { bind_id, member_email: form.email, bind_code: form.code };
      const tokens = await receiveTokens(bindMember(binding));
      if (tokens) await completeSignIn(tokens, { greeting: t('bindSuccess') });
    } catch {
      // The request layer has told why.
    }
    setBusy(false);
  }

  return (
    <AuthPage title={t('titleLogin')}>
      <Heading>{t('createAccount')}</Heading>
      <Text className="mb-4 text-sm text-text-500">{t('pleaseCompleteAccount')}</Text>
      <IdentityRow {...identity} />
      <Heading>{t('titleBind')}</Heading>
      <ProvenEmail
        texts={{
          email: t('email'),
          emailPlaceholder: t('emailPlaceholder'),
          code: t('code'),
          codePlaceholder: t('codePlaceholder'),
        }}
        values={form}
        onChange={(part) => setForm((form) => ({ ...form, ...part }))}
        errors={errors}
        showError={show}
        checkEmail={emailError}
        sendCode={(member_email) => sendBindCode({ bind_id, member_email })}
      />
      <DebounceButton
        text={isBusy ? t('confirmingBinding') : t('confirmBinding')}
        loading={isBusy}
        onPress={() => void submit()}
        className="mt-2"
      />
    </AuthPage>
  );
}
