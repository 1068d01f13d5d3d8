import { useEffect, useEffectEvent, useState } from 'react';

import { useFieldErrors } from '@/components/forms/useFieldErrors';
import { countryList, findCountryByTel } from '@/core/countries/countryList';
import type { Country } from '@/core/types';

import { checkLogin } from './loginForm';
import {
  clearRememberedLoginAccounts,
  getRememberedLoginAccounts,
  removeRememberedLoginAccount,
  type LoginType,
  type RememberedLoginAccount,
} from './rememberedAccounts';
import type { Account } from './signInFlow';

/** What stands in the form for signing in with a password, and the accounts that may fill it. */
export function useLoginForm() {
  const [loginType, setLoginType] = useState<LoginType>('email');
  const [accountValue, setAccountValue] = useState('');
  const [country, setCountry] = useState<Country | undefined>(
    () => findCountryByTel('86') ?? countryList[0],
  );
  const [password, setPassword] = useState('');
  const [remembered, setRemembered] = useState<readonly RememberedLoginAccount[]>([]);
  const { errors, check, clear } = useFieldErrors<'account' | 'password'>();

  function fill(account: Account) {
    check({});
    setAccountValue(account.accountValue);
    setPassword('');
    const known = account.countryCode && findCountryByTel(account.countryCode);
    if (known) setCountry(known);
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

  const account: Account = {
    loginType,
    accountValue,
    countryCode: loginType === 'phone' ? country?.tel : undefined,
  };

  return {
    account,
    country,
    password,
    remembered,
    errors,
    setAccountValue,
    setCountry,
    setPassword,
    clearError: clear,
    fill,
    switchTo(next: LoginType) {
      setRemembered([]);
      fill({ loginType: next, accountValue: '' });
      setLoginType(next);
    },
    async forget({ accountKey }: RememberedLoginAccount) {
      setRemembered(await removeRememberedLoginAccount(accountKey));
    },
    async forgetAll() {
      setRemembered(await clearRememberedLoginAccounts(loginType));
    },
    isValid: () => check(checkLogin(account, password)),
  };
}
