import { useForm } from '@/components/forms/useForm';
import { countryList, findCountryByTel } from '@/core/countries/countryList';
import { convertCountryDataToCountry } from '@/core/countries/countryService';
import type { CountryData } from '@/core/types';

import { register } from './register';
import {
  checkRegistration,
  type ProviderIdentity,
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
  const invitation = useInvitation(!identity);
  const form = useForm({
    initial: EMPTY,
    check: (values) => checkRegistration(values, !!identity),
    submit(values) {
      const { code: invitationCode, linkedCode } = invitation;
      return register(values, { invitationCode, linkedCode, identity });
    },
  });
  const { country, isAgreed } = form.values;

  return {
    form,
    invitation,

    /** Starts over for a person or a company. What was agreed to stands. */
    switchTo(isCompany: boolean) {
      form.reset({ ...EMPTY, isCompany, isAgreed });
      invitation.change('');
    },

    /** The phone number is taken to be from the same country, until the member says otherwise. */
    chooseCountry(next: CountryData) {
      // The same country comes again, with its name in another language.
      const isSame = next.code === country?.code;
      form.set({
        country: next,
        ...(!isSame && { phoneCountry: convertCountryDataToCountry(next) }),
      });
    },
  };
}

export type Registration = ReturnType<typeof useRegistration>;
