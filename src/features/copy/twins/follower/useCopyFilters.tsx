import { useState } from 'react';

import type { PickerOption } from '@/components/forms/picker/options';
import { Select } from '@/components/forms/Select';
import { useLoaded } from '@/components/lists/useLoaded';
import type { Id } from '@/core/api/shapes';
import { orDash } from '@/core/format/orDash';

import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

interface AccountOption extends PickerOption {
  loginid: Id;
  server: string;
}

/** Which signals and accounts the lists of copies are about. Each filter knows those that occur. */
export function useCopyFilters(product: TwinProduct) {
  const { api } = product;
  const t = useTwinText(product, 'copies');
  const [signal, setSignal] = useState<PickerOption>();
  const [account, setAccount] = useState<AccountOption>();
  const signals = useLoaded([], api.getFollowedSignals);
  const accounts = useLoaded([], api.getCopyAccounts);

  const signalOptions = (signals.data ?? []).map(({ signal_id, signal_name }) => ({
    label: orDash`${signal_name}`,
    value: String(signal_id),
  }));
  const accountOptions = (accounts.data ?? []).map(({ loginid, server }) => ({
    label: `${server}-${loginid}`,
    // Two servers can share a login.
    value: `${server}-${loginid}`,
    loginid,
    server,
  }));
  const look = { showSearch: true, snapPoints: [80], className: 'flex-1' };
  const all = { value: '' };

  return {
    /** What is added to the request. */
    query: {
      ...(signal && { signal_id: signal.value }),
      ...(account && { loginid: String(account.loginid), server: account.server }),
    },
    signalSelect: (
      <Select<PickerOption>
        {...look}
        title={t('myCopyList.signalName')}
        searchPlaceholder={t('myCopyList.searchSignalPlaceholder')}
        loading={signals.status === 'loading'}
        options={[{ ...all, label: t('myCopyList.allSignals') }, ...signalOptions]}
        value={signal?.value ?? ''}
        onChange={(option) => setSignal(option.value ? option : undefined)}
      />
    ),
    accountSelect: (
      <Select<PickerOption>
        {...look}
        title={t('myCopyList.copyAccount')}
        searchPlaceholder={t('myCopyList.searchAccountPlaceholder')}
        loading={accounts.status === 'loading'}
        options={[{ ...all, label: t('myCopyList.allAccounts') }, ...accountOptions]}
        value={account?.value ?? ''}
        onChange={({ value }) =>
          setAccount(accountOptions.find((option) => option.value === value))
        }
      />
    ),
  };
}
