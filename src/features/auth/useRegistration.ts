import { useState } from 'react';

import { useFieldErrors } from '@/components/forms/useFieldErrors';
import { countryList, findCountryByTel } from '@/core/countries/countryList';
import { convertCountryDataToCountry } from '@/core/countries/countryService';
import type { CountryData } from '@/core/types';

import { register } from './register';
import {
  checkRegistration,
  type ProviderIdentity,
  type RegistrationField,
  type RegistrationForm,
} from './registrationForm';
import { useInvitation } from './useInvitation';

const EMPTY: RegistrationForm = {
  isCompany: false,
  lastname: '',
  firstname: '',
  company_name: '',
  country: undefined,
  phoneCountry: findCountryByTel('86') ?? countryList[0],
  phone: '',
  email: '',
  code: '',
  password: '',
  isAgreed: false,
};

/** What stands in the registration form. With an identity of another service it asks for less. */
export function useRegistration(identity?: ProviderIdentity) {
  const [form, setForm] = useState(EMPTY);
  const [isBusy, setBusy] = useState(false);
  const { errors, check, show, clear } = useFieldErrors<RegistrationField>();
  const invitation = useInvitation(!identity);
  const change = (part: Partial<RegistrationForm>) => setForm((form) => ({ ...form, ...part }));

  return {
    form,
    errors,
    isBusy,
    invitation,
    change,
    showError: show,
    clearError: clear,

    /** Starts over for a person or a company. What was agreed to stands. */
    switchTo(isCompany: boolean) {
      setForm({ ...EMPTY, isCompany, isAgreed: form.isAgreed });
      check({});
      invitation.change('');
    },

    /** The phone number is taken to be from the same country, until the member says otherwise. */
    chooseCountry(country: CountryData) {
      // The same country comes again, with its name in another language.
      const isSame = country.code === form.country?.code;
      change({ country, ...(!isSame && { phoneCountry: convertCountryDataToCountry(country) }) });
      clear('country');
    },

    async submit() {
      if (isBusy || !check(checkRegistration(form, !!identity))) return;
      setBusy(true);
      const { code: invitationCode, linkedCode } = invitation;
      await register(form, { invitationCode, linkedCode, identity });
      setBusy(false);
    },
  };
}

export type Registration = ReturnType<typeof useRegistration>;
