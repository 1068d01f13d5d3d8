import { useState } from 'react';

import { useLoaded, type Loaded } from '@/components/lists/useLoaded';
import { getMyWalletList, type FundingScene } from '@/core/api/fundingApi';
import { useAppEvent } from '@/core/hooks/useAppEvent';

import {
  chooseAccount,
  toOptions,
  type AccountChoice,
  type FundingAccountOption,
} from './fundingAccounts';

interface FundingAccountsOptions extends Omit<AccountChoice, 'picked'> {
  /** Rows, by their `value`, that are shown and cannot be chosen. */
  disabledIds?: readonly string[];
}

export interface FundingAccounts {
  scene: FundingScene;
  options: readonly FundingAccountOption[];
  /** What the field shows is what the form works with. Nothing while the list loads. */
  chosen: FundingAccountOption | undefined;
  status: Loaded<unknown>['status'];
  /** Null empties the field. */
  pick: (account: FundingAccountOption | null) => void;
  reload: () => void;
  /** Goes back to the first choice, with fresh balances. */
  reset: () => void;
}

/** The accounts that may take part in a movement of money, and the choice among them. */
export function useFundingAccounts(
  scene: FundingScene,
  { disabledIds = [], ...choice }: FundingAccountsOptions = {},
): FundingAccounts {
  const [picked, setPicked] = useState<string | null>();
  const { data, status, reload, refresh } = useLoaded([scene], () => getMyWalletList({ scene }));
  const isKnown = status === 'idle' || status === 'refreshing';
  const options = toOptions(isKnown ? data : undefined).map((account) => ({
    ...account,
    disabled: disabledIds.includes(account.value),
  }));
  const chosen = chooseAccount(options, { ...choice, picked });
  if (chosen && chosen.value !== picked) setPicked(chosen.value);
  // The balances on screen stay until the new ones have come.
  useAppEvent('money:moved', options.length > 0 ? refresh : reload);

  return {
    scene,
    options,
    chosen,
    status,
    pick: (account) => setPicked(account && account.value),
    reload,
    reset() {
      setPicked(undefined);
      reload();
    },
  };
}
