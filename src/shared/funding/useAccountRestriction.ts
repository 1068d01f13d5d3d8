import { useEffect } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { checkSceneRestrictions } from '@/core/api/publicApi';
import { explainRestriction, type Scene } from '@/shared/trading/checkSceneRestriction';

import type { FundingAccounts } from './useFundingAccounts';

/**
 * Whether money may move into or out of the chosen account; not before the server has said so of
 * this very account. Gives the accounts to choose from too: picking the same one again asks again
 * where the server could not be asked.
 */
export function useAccountRestriction(
  scene: Scene,
  accounts: FundingAccounts,
): { isAllowed: boolean; accounts: FundingAccounts } {
  const { chosen } = accounts;
  const { data, status, reload } = useLoaded(
    chosen ? [scene, String(chosen.loginid), chosen.server_id] : null,
    ([scene, loginid, server_id]) => checkSceneRestrictions({ type: [scene], loginid, server_id }),
  );
  useEffect(() => {
    if (data?.is_banned) explainRestriction(data);
  }, [data]);

  return {
    isAllowed: chosen !== undefined && status === 'idle' && !data?.is_banned,
    accounts: {
      ...accounts,
      pick(account) {
        if (account?.value === chosen?.value && status === 'failed') reload();
        accounts.pick(account);
      },
    },
  };
}
