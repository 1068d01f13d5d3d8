import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

import { CountryPicker } from '@/components/forms/CountryPicker';
import { boxClass, Field, TextField } from '@/components/forms/Field';
import { PasswordField } from '@/components/forms/PasswordField';
import { PhoneInput } from '@/components/forms/PhoneInput';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { acceptName, filterEmoji } from '@/core/format/typedText';
import { LOGIN_PASSWORD_MAX, loginPasswordRules } from '@/shared/security/loginPassword';

import { Agreement } from './Agreement';
import { AuthSegmentedControl } from './AuthSegmentedControl';
import type { Registration } from './useRegistration';

interface RegistrationFieldsProps {
  registration: Registration;
  /** Stands between the phone number and the password. */
  children?: ReactNode;
}

/** The registration form as far as every way to it asks the same. */
export function RegistrationFields({ registration, children }: RegistrationFieldsProps) {
  const { t } = useTranslation('register');
  const { form, invitation } = registration;
  const { errors } = form;
  const { isCompany, isAgreed, country: chosen, phoneCountry } = form.values;
  const country = isCompany
    ? { title: t('registerCountry'), placeholder: t('selectRegisterCountry') }
    : { title: t('residenceCountry'), placeholder: t('selectResidenceCountry') };

  function nameField(name: 'lastname' | 'firstname') {
    const field = form.field(name);
    return { ...field, filter: (typed: string) => acceptName(typed, field.value) };
  }
  const { error: phoneError, ...phone } = form.field('phone');

  return (
    <>
      <AuthSegmentedControl
        values={[t('personalAccount'), t('companyAccount')]}
        selectedIndex={isCompany ? 1 : 0}
        onChange={(index) => registration.switchTo(index === 1)}
        disabled={form.isBusy}
      />
      {isCompany ? (
        <TextField
          {...form.field('company_name')}
          filter={filterEmoji}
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
          selectedCountry={chosen}
          onCountryChange={registration.chooseCountry}
          placeholder={country.placeholder}
          className={boxClass(errors.country)}
        />
      </Field>
      <Field title={t('phone')} error={phoneError}>
        <PhoneInput
          {...phone}
          aria-label={t('phone')}
          selectedCountry={phoneCountry}
          onCountryChange={registration.chooseDialCode}
          placeholder={t('phonePlaceholder')}
          className={boxClass(phoneError)}
        />
      </Field>
      {children}
      <NewPassword key={`password of ${isCompany}`} form={form} />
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
        isAgreed={isAgreed}
        onToggle={() => form.set({ isAgreed: !isAgreed })}
        error={errors.isAgreed}
      />
      <DebounceButton text={t('register')} loading={form.isBusy} onPress={form.submit} />
    </>
  );
}

function NewPassword({ form }: Pick<Registration, 'form'>) {
  const { t } = useTranslation('register');
  const field = form.field('password');
  /** Once they show they stay: leaving with the focus, they would move the button away from under a press. */
  const [hasRules, setHasRules] = useState(false);
  return (
    <PasswordField
      {...field}
      title={t('password')}
      onFocus={() => {
        setHasRules(true);
        field.onFocus();
      }}
      placeholder={t('passwordPlaceholder')}
      maxLength={LOGIN_PASSWORD_MAX}
      autoComplete="new-password"
      customRules={loginPasswordRules}
      showRules={hasRules || field.error !== undefined}
      showValidation
      showError={field.error !== undefined}
    />
  );
}
