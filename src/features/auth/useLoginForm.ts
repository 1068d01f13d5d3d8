import { useEffect, useEffectEvent, useState } from 'react';

import { useForm } from '@/components/forms/useForm';
import { countryList, findCountryByTel } from '@/core/countries/countryList';
import type { Country } from '@/core/types';
import {
  clearRememberedLoginAccounts,
  getRememberedLoginAccounts,
  removeRememberedLoginAccount,
  type LoginType,
  type RememberedLoginAccount,
} from '@/shared/security/rememberedAccounts';

import { checkLogin } from './loginForm';
import type { Account } from './signInFlow';

interface LoginValues {
  loginType: LoginType;
  accountValue: string;
  /** Gives a phone number its dial code. */
  country?: Country;
  password: string;
}

const EMPTY: LoginValues = {
  loginType: 'email',
  accountValue: '',
  country: findCountryByTel('86') ?? countryList[0],
  password: '',
};

export const accountOf = ({ loginType, accountValue, country }: LoginValues): Account => ({
  loginType,
  accountValue,
  countryCode: loginType === 'phone' ? country?.tel : undefined,
});

/** The form for signing in with a password, and the accounts that may fill it. */
export function useLoginForm(signIn: (values: LoginValues) => void) {
  const form = useForm({
    initial: EMPTY,
    check: checkLogin,
    // The sign-in takes one attempt at a time by itself, and a new one while it asks something.
    submit: async (values) => signIn(values),
  });
  const { values, reset } = form;
  const { loginType, accountValue } = values;
  const [remembered, setRemembered] = useState<readonly RememberedLoginAccount[]>([]);

  function fill({ accountValue, countryCode }: Account) {
    const country = (countryCode && findCountryByTel(countryCode)) || values.country;
    reset({ loginType, accountValue, country, password: '' });
  }

  const offer = useEffectEvent((accounts: readonly RememberedLoginAccount[]) => {
    setRemembered(accounts);
    // Whoever was quicker keeps what they typed.
    if (accounts[0] && !accountValue) fill(accounts[0]);
  });
  useEffect(() => {
    let isCurrent = true;
    void getRememberedLoginAccounts(loginType).then((accounts) => isCurrent && offer(accounts));
    return () => {
      isCurrent = false;
    };
  }, [loginType]);

  return {
    form,
    remembered,
    fill,
    switchTo(loginType: LoginType) {
      setRemembered([]);
      reset({ ...EMPTY, loginType, country: values.country });
    },
    async forget({ accountKey }: RememberedLoginAccount) {
      setRemembered(await removeRememberedLoginAccount(accountKey));
    },
    async forgetAll() {
      setRemembered(await clearRememberedLoginAccounts(loginType));
    },
  };
}
