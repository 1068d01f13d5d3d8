import { useEffect } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { checkSceneRestrictions } from '@/core/api/publicApi';
import { explainRestriction, type Scene } from '@/shared/trading/checkSceneRestriction';

import type { FundingAccountOption } from './fundingAccounts';

/**
 * Whether money may move into or out of the chosen account; not before the server has said so of this
 * very account. One that cannot be asked about is left to the server when the money is sent.
 */
export function useAccountRestriction(
  scene: Scene,
  account: FundingAccountOption | undefined,
): { isAllowed: boolean } {
  const { data, status } = useLoaded(
    account ? [scene, String(account.loginid), account.server_id] : null,
    ([scene, loginid, server_id]) => checkSceneRestrictions({ type: [scene], loginid, server_id }),
  );
  useEffect(() => {
    if (data?.is_banned) explainRestriction(data);
  }, [data]);

  return { isAllowed: account !== undefined && status !== 'loading' && !data?.is_banned };
}
