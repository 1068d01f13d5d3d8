import { useLoaded } from '@/components/lists/useLoaded';
import {
  getFollowExtMyAccount,
  getFollowOptMyAccount,
  type FollowAccount,
} from '@/core/api/accountApi';
import { isSameTradingAccount, type AccountKey } from '@/core/trading/sameAccount';

/** With this broker, or bound from another. */
export type AccountSource = 'platform' | 'external';

interface FollowAccountOptions {
  sources: readonly AccountSource[];
  /** "follow" for accounts that shall copy, "single" for one to be copied. */
  use: 'follow' | 'single';
  /** What the member has chosen in the form. */
  picked: FollowAccount | undefined;
  /** Counts until then: the account that a copy runs on. */
  wanted?: AccountKey;
}

/** The accounts that a form can choose from. What the member has picked stays, whatever arrives later. */
export function useFollowAccounts({ sources, use, picked, wanted }: FollowAccountOptions) {
  const has = (source: AccountSource) => (sources.includes(source) ? [use] : null);
  const lists = {
    platform: useLoaded(has('platform'), () => getFollowOptMyAccount({ follow_type: use })),
    external: useLoaded(has('external'), () => getFollowExtMyAccount({ follow_type: use })),
  };
  const all = sources.flatMap((source) => lists[source].data ?? []);
  const find = (key: AccountKey | undefined) =>
    key && all.find((account) => isSameTradingAccount(account, key));
  return {
    sources,
    lists,
    chosen: picked ? (find(picked) ?? picked) : find(wanted),
  };
}

export type FollowAccounts = ReturnType<typeof useFollowAccounts>;
