import { useForm } from '@/components/forms/useForm';
import { countryList, findCountryByTel } from '@/core/countries/countryList';
import { convertCountryDataToCountry } from '@/core/countries/countryService';
import type { Country, CountryData } from '@/core/types';

import { register } from './register';
import {
  checkRegistration,
  type ProviderIdentity,
  type RegistrationForm,
} from './registrationForm';
import { useInvitation } from './useInvitation';

const OWN_DIAL_CODE = '86';

const EMPTY: RegistrationForm = {
  isCompany: false,
  lastname: '',
  firstname: '',
  company_name: '',
  country: undefined,
  phoneCountry: findCountryByTel(OWN_DIAL_CODE) ?? countryList[0],
  hasOwnDialCode: true,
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
  const { isAgreed } = form.values;

  return {
    form,
    invitation,

    /** Starts over for a person or a company. What was agreed to stands. */
    switchTo(isCompany: boolean) {
      form.reset({ ...EMPTY, isCompany, isAgreed });
      invitation.change('');
    },

    /**
     * The phone number is taken to be from the same country, until the member says otherwise. One that is
     * typed already keeps its dial code, unless nobody has chosen that.
     */
    chooseCountry(next: CountryData, isChosen: boolean) {
      const { country, phone, hasOwnDialCode } = form.values;
      // The same country comes again, with its name in another language.
      const isSame = next.code === country?.code;
      if (isSame || (phone && !hasOwnDialCode)) return form.set({ country: next });
      const phoneCountry = convertCountryDataToCountry(next);
      const isOwn = !isChosen && phoneCountry.tel === OWN_DIAL_CODE;
      form.set({ country: next, phoneCountry, hasOwnDialCode: isOwn });
    },

    chooseDialCode: (next: Country, isChosen: boolean) =>
      form.set({ phoneCountry: next, ...(isChosen && { hasOwnDialCode: false }) }),
  };
}

export type Registration = ReturnType<typeof useRegistration>;
