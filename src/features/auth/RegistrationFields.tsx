import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

import { CountryPicker } from '@/components/forms/CountryPicker';
import { boxClass, Field, TextField } from '@/components/forms/Field';
import { PasswordInput } from '@/components/forms/PasswordInput';
import { PhoneInput } from '@/components/forms/PhoneInput';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { LOGIN_PASSWORD_MAX, loginPasswordRules } from '@/shared/security/loginPassword';

import { Agreement } from './Agreement';
import { AuthSegmentedControl } from './AuthSegmentedControl';
import { acceptName } from './registrationForm';
import type { Registration } from './useRegistration';

interface RegistrationFieldsProps {
  registration: Registration;
  /** Stands between the phone number and the password. */
  children?: ReactNode;
}

/** The registration form as far as every way to it asks the same. */
export function RegistrationFields({ registration, children }: RegistrationFieldsProps) {
  const { t } = useTranslation('register');
  const { form, errors, isBusy, invitation, change, clearError } = registration;
  const { isCompany } = form;
  const country = isCompany
    ? { title: t('registerCountry'), placeholder: t('selectRegisterCountry') }
    : { title: t('residenceCountry'), placeholder: t('selectResidenceCountry') };

  const nameField = (field: 'lastname' | 'firstname' | 'company_name') => ({
    value: form[field],
    error: errors[field],
    onFocus: () => clearError(field),
    onChangeText(text: string) {
      const name = acceptName(text);
      if (name === undefined) return;
      change({ [field]: name });
      clearError(field);
    },
  });

  return (
    <>
      <AuthSegmentedControl
        values={[t('personalAccount'), t('companyAccount')]}
        selectedIndex={isCompany ? 1 : 0}
        onChange={(index) => registration.switchTo(index === 1)}
        disabled={isBusy}
      />
      {isCompany ? (
        <TextField
          {...nameField('company_name')}
          title={t('companyName')}
          placeholder={t('companyNamePlaceholder')}
          autoComplete="organization"
        />
      ) : (
        <>
          <TextField
            {...nameField('lastname')}
            title={t('firstName')}
            placeholder={t('firstNamePlaceholder')}
            autoComplete="family-name"
          />
          <TextField
            {...nameField('firstname')}
            title={t('lastName')}
            placeholder={t('lastNamePlaceholder')}
            autoComplete="given-name"
          />
        </>
      )}
      <Field title={country.title} error={errors.country}>
        <CountryPicker
          // A new one finds the default country again.
          key={String(isCompany)}
          selectedCountry={form.country}
          onCountryChange={registration.chooseCountry}
          placeholder={country.placeholder}
          className={boxClass(errors.country)}
        />
      </Field>
      <Field title={t('phone')} error={errors.phone}>
        <PhoneInput
          aria-label={t('phone')}
          value={form.phone}
          onChangeText={(phone) => {
            change({ phone });
            clearError('phone');
          }}
          onFocus={() => clearError('phone')}
          selectedCountry={form.phoneCountry}
          onCountryChange={(phoneCountry) => change({ phoneCountry })}
          placeholder={t('phonePlaceholder')}
          className={boxClass(errors.phone)}
        />
      </Field>
      {children}
      <NewPassword key={`password of ${isCompany}`} registration={registration} />
      {!invitation.isHidden && (
        <TextField
          title={t('inviteOptional')}
          value={invitation.code}
          onChangeText={invitation.change}
          placeholder={t('invitePlaceholder')}
          isLocked={invitation.isLocked}
        />
      )}
      <Agreement
        isAgreed={form.isAgreed}
        onToggle={() => {
          change({ isAgreed: !form.isAgreed });
          clearError('isAgreed');
        }}
        error={errors.isAgreed}
      />
      <DebounceButton
        text={t('register')}
        loading={isBusy}
        onPress={() => void registration.submit()}
      />
    </>
  );
}

function NewPassword({ registration }: Pick<RegistrationFieldsProps, 'registration'>) {
  const { t } = useTranslation('register');
  const { form, errors, change, clearError } = registration;
  /** Once they show they stay: leaving with the focus, they would move the button away from under a press. */
  const [hasRules, setHasRules] = useState(false);
  return (
    <Field title={t('password')} error={errors.password}>
      <PasswordInput
        aria-label={t('password')}
        value={form.password}
        onChangeText={(password) => change({ password })}
        onFocus={() => {
          setHasRules(true);
          clearError('password');
        }}
        placeholder={t('passwordPlaceholder')}
        maxLength={LOGIN_PASSWORD_MAX}
        autoComplete="new-password"
        customRules={loginPasswordRules}
        showRules={hasRules || errors.password !== undefined}
        showValidation
        showError={errors.password !== undefined}
        className={boxClass(errors.password)}
      />
    </Field>
  );
}
