import { useLoaded } from '@/components/lists/useLoaded';
import {
  getFollowExtMyAccount,
  getFollowOptMyAccount,
  type FollowAccount,
} from '@/core/api/accountApi';
import { isSameTradingAccount } from '@/core/trading/sameAccount';

/** With this broker, or bound from another. */
export type AccountSource = 'platform' | 'external';

/** What records of copies tell of the account that copies, and what they are told. */
export type CopyAccount = Pick<FollowAccount, 'server_name' | 'loginid' | 'mt_type'>;

interface FollowAccountOptions {
  sources: readonly AccountSource[];
  /** "follow" for accounts that shall copy, "single" for one to be copied. */
  use: 'follow' | 'single';
  /** What the member has chosen in the form. */
  picked: FollowAccount | undefined;
  /** Counts until then, whether a list names it or not: the account that a copy runs on. */
  running?: CopyAccount;
}

/** The accounts that a form can choose from. What the member has picked stays, whatever arrives later. */
export function useFollowAccounts({ sources, use, picked, running }: FollowAccountOptions) {
  const has = (source: AccountSource) => (sources.includes(source) ? [use] : null);
  const lists = {
    platform: useLoaded(has('platform'), () => getFollowOptMyAccount({ follow_type: use })),
    external: useLoaded(has('external'), () => getFollowExtMyAccount({ follow_type: use })),
  };
  const all = sources.flatMap((source) => lists[source].data ?? []);
  const wanted = picked ?? running;
  const listed = wanted && all.find((account) => isSameTradingAccount(account, wanted));
  // Nothing can be sent for an account whose platform nobody knows.
  const known = wanted?.mt_type ? wanted : undefined;
  const chosen: (CopyAccount & Partial<FollowAccount>) | undefined = listed ?? known;
  return { sources, lists, chosen };
}

export type FollowAccounts = ReturnType<typeof useFollowAccounts>;
