import { useTranslation } from 'react-i18next';

import { CodeInput } from '@/components/forms/CodeInput';
import { FormPage } from '@/components/page/FormPage';
import { Card } from '@/components/widgets/Card';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { InfoMessage } from '@/components/widgets/InfoMessage';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { BindingSteps } from './BindingSteps';
import { SecretCard } from './SecretCard';
import { useBinding } from './useBinding';

/** Gives the member the secret for their authenticator app, and takes its first code. */
export default function GoogleAuthenticatorNextScreen() {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'authenticator' });
  const { params } = useAppRoute('googleAuthenticatorNext');
  const { input, isBusy, save, finish } = useBinding(params);
  return (
    <FormPage
      title={t('navTitle')}
      footer={
        <DebounceButton
          text={t('next.confirmBind')}
          debounceDelay={500}
          loading={isBusy}
          onPress={finish}
        />
      }
    >
      <BindingSteps activeStep={1} />
      <InfoMessage message={t('next.tipMessage')} />
      <SecretCard username={params.username} secret={params.secret} />
      <Card>
        <CodeInput
          ref={input}
          title={t('next.step2Title')}
          isSendCode={false}
          onCodeComplete={save}
        />
      </Card>
    </FormPage>
  );
}
