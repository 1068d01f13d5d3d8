import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { ProvenEmail } from '@/components/forms/ProvenEmail';
import { useForm } from '@/components/forms/useForm';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { bindMember, sendBindCode } from '@/core/api/signInApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { NextPress } from '@/platform/keyboard';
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
  const emailError = (email: string) =>
    isEmailAddress(email) ? undefined : t('errorEmailInvalid');
  const form = useForm({
    initial: { email: '', code: '' },
    check: ({ email, code }) => ({
      email: emailError(email),
      code: code.trim() ? undefined : t('forgetPassword:codeRequired'),
    }),
    async submit({ email, code }) {
      const binding = { bind_id, member_email: email, bind_code: code };
      const tokens = await receiveTokens(bindMember(binding));
      const greeting = t('bindSuccess');
      if (tokens) await completeSignIn(tokens, { greeting, isUncounted: true });
    },
  });

  return (
    <AuthPage title={t('titleLogin')}>
      <Heading>{t('createAccount')}</Heading>
      <Text className="mb-4 text-sm text-text-500">{t('pleaseCompleteAccount')}</Text>
      <IdentityRow {...identity} />
      <Heading>{t('titleBind')}</Heading>
      <ProvenEmail
        form={form}
        texts={{
          email: t('email'),
          emailPlaceholder: t('emailPlaceholder'),
          code: t('code'),
          codePlaceholder: t('codePlaceholder'),
        }}
        checkEmail={emailError}
        sendCode={(member_email) => sendBindCode({ bind_id, member_email })}
      />
      <NextPress>
        <DebounceButton
          text={form.isBusy ? t('confirmingBinding') : t('confirmBinding')}
          loading={form.isBusy}
          onPress={form.submit}
          className="mt-2"
        />
      </NextPress>
    </AuthPage>
  );
}
