import type { FieldErrors } from '@/components/forms/useFieldErrors';
import type { Id } from '@/core/api/shapes';
import { toExactText } from '@/core/format/searchText';
import { i18n } from '@/core/i18n';
import type { Country, CountryData } from '@/core/types';
import { isEmailAddress } from '@/shared/security/emailAddress';
import { isLoginPasswordValid, loginPasswordRules } from '@/shared/security/loginPassword';

/** What a new member types and chooses. Fields have the server's names. */
export interface RegistrationForm {
  isCompany: boolean;
  lastname: string;
  firstname: string;
  company_name: string;
  /** Of residence, or of the company's registration. */
  country?: CountryData;
  /** Gives the dial code. */
  phoneCountry?: Country;
  /** It is still the one with which every form begins. */
  hasOwnDialCode?: boolean;
  /** The digits after the dial code. */
  phone: string;
  email: string;
  code: string;
  password: string;
  isAgreed: boolean;
}

type RegistrationErrors = FieldErrors<keyof RegistrationForm>;

/** An identity that another service vouches for, and that belongs to no member yet. */
export interface ProviderIdentity {
  email: string;
  platform?: string;
  bind_id: Id;
}

function passwordError(password: string): string | undefined {
  if (!password) return i18n.t('register:errorPasswordRequired');
  if (isLoginPasswordValid(password)) return undefined;
  return loginPasswordRules.map(({ label }) => i18n.t(`register:${label}`)).join(' ');
}

function emailError(email: string): string | undefined {
  if (!email.trim()) return i18n.t('register:errorEmailRequired');
  return isEmailAddress(email) ? undefined : i18n.t('register:errorEmailInvalid');
}

function phoneError({ phone, phoneCountry }: RegistrationForm): string | undefined {
  const { length } = (phoneCountry?.tel ?? '') + phone;
  return length < 7 || length > 15 ? i18n.t('register:errorPhoneLengthInvalid') : undefined;
}

const required = (text: string, message: string) => (text.trim() ? undefined : message);

/** An identity of another service brings its own e-mail address, which needs no code. */
export function checkRegistration(
  form: RegistrationForm,
  isVouchedFor: boolean,
): RegistrationErrors {
  const names: RegistrationErrors = form.isCompany
    ? { company_name: required(form.company_name, i18n.t('register:errorCompanyNameRequired')) }
    : {
        lastname: required(form.lastname, i18n.t('register:errorLastNameRequired')),
        firstname: required(form.firstname, i18n.t('register:errorFirstNameRequired')),
      };
  const contact: RegistrationErrors = isVouchedFor
    ? { phone: required(form.phone, i18n.t('register:errorPhoneRequired')) }
    : {
        phone: phoneError(form),
        email: emailError(form.email),
        code: required(form.code, i18n.t('register:errorCodeRequired')),
      };
  return {
    ...names,
    ...contact,
    country: form.country ? undefined : i18n.t('register:errorResidenceCountryRequired'),
    password: passwordError(form.password),
    isAgreed: form.isAgreed ? undefined : i18n.t('register:agreeClauseError'),
  };
}

function toBase64(text: string): string {
  try {
    return btoa(String.fromCharCode(...new TextEncoder().encode(text)));
  } catch {
    return '';
  }
}

/** The body of the registration. `promotionUrl` is the link that brought the visitor. */
export function registrationRecord(
  form: RegistrationForm,
  {
    invitationCode,
    promotionUrl,
    identity,
  }: { invitationCode: string; promotionUrl: string; identity?: ProviderIdentity },
) {
  const area = `+${form.phoneCountry?.tel ?? ''}`;
  return {
    ...(identity ? { bindId: identity.bind_id } : { code: form.code }),
    email: identity?.email ?? form.email,
    firstname: form.firstname,
    lastname: form.lastname,
    country: form.country?.name ?? '',
    phone: area + form.phone,
    area,
    password: form.password,
    invitation_code: toExactText(invitationCode),
    promotion_full_url: toBase64(promotionUrl.trim()),
    is_company: form.isCompany ? 1 : 0,
    company_name: form.company_name,
  };
}
