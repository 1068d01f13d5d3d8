import type { Member } from '../broker';
import { Refusal } from '../reply';

import type { Account } from './records';
import { SERVERS } from './servers';

/** How requests and commands name an account. */
export interface AccountName {
  loginid?: number | string | null;
  server_id?: number | string;
  server_name?: string;
  exchange_name?: string;
  servername?: string;
}

interface Opening {
  server_id: number;
  account_name?: string;
  open_account_type?: string;
  currency?: string;
  leverage?: number;
  /** The next free one unless it is given. */
  loginid?: number;
}

/** What has to be said of a new account. */
type Details = Pick<
  Account,
  | 'kind'
  | 'memberId'
  | 'loginid'
  | 'server_id'
  | 'server_name'
  | 'mt_type'
  | 'real'
  | 'account_name'
  | 'open_account_type'
  | 'currency'
  | 'leverage'
>;

type Owner = Pick<Member, 'id'>;

export function createAccounts(now: () => number) {
  const accounts: Account[] = [];
  let lastLogin = 8_500_000;

  const accountsOf = ({ id }: Owner): Account[] =>
    accounts.filter(({ kind, memberId }) => kind === 'trading' && memberId === id);
  const currentAccount = (member: Owner): Account | undefined =>
    accountsOf(member).find(({ isCurrent }) => isCurrent);

  function makeCurrent(next: Account): void {
    for (const account of accountsOf({ id: next.memberId })) account.isCurrent = account === next;
  }

  function add(details: Details): Account {
    const id = accounts.length + 1;
    const account: Account = {
      account_type: 0,
      is_single: 0,
      is_follow: 0,
      passwords: {},
      openedAt: now(),
      isOnline: true,
      isArchived: false,
      isCurrent: false,
      ...details,
      id,
      ext_id: 20_000 + id,
    };
    accounts.push(account);
    return account;
  }

  return {
    accounts: accounts as readonly Account[],
    /** Those on the trade servers, archived ones too. */
    accountsOf,
    currentAccount,
    makeCurrent,

    /** Those at other brokers. */
    externalAccountsOf: ({ id }: Owner): Account[] =>
      accounts.filter(
        ({ kind, memberId, isArchived }) => kind === 'external' && memberId === id && !isArchived,
      ),
    bindAccount: (
      member: Owner,
      named: Pick<Account, 'loginid' | 'server_id' | 'server_name' | 'mt_type' | 'account_name'>,
    ): Account =>
      add({
        ...named,
        kind: 'external',
        memberId: member.id,
        real: 1,
        open_account_type: '',
        currency: 'USD',
        leverage: 100,
      }),

    /** Money that does what a signal does. It trades where the signal's account is. */
    openCopy: (member: Owner, signal: Account, loginid: number): Account =>
      add({
        kind: 'copy',
        memberId: member.id,
        loginid,
        server_id: signal.server_id,
        server_name: signal.server_name,
        mt_type: signal.mt_type,
        real: 1,
        account_name: signal.account_name,
        open_account_type: '',
        currency: signal.currency,
        leverage: signal.leverage,
      }),

    /** Every member has one. */
    walletOf: (member: Owner): Account =>
      accounts.find(({ kind, memberId }) => kind === 'wallet' && memberId === member.id) ??
      add({
        kind: 'wallet',
        memberId: member.id,
        loginid: member.id,
        server_id: 0,
        server_name: '',
        mt_type: '',
        real: 1,
        account_name: 'Wallet',
        open_account_type: '',
        currency: 'USD',
        leverage: 0,
      }),

    /** A member's first account becomes the current one. */
    openAccount(member: Owner, { server_id, loginid = ++lastLogin, ...wish }: Opening): Account {
      const server = SERVERS.find(({ id }) => id === server_id);
      const [standard = ''] = Object.keys(server?.groups ?? {});
      const { open_account_type = standard } = wish;
      const group = server?.groups[open_account_type];
      const [firstCurrency = ''] = group?.currencies ?? [];
      const { currency = firstCurrency, leverage = group?.leverages[0] ?? 0 } = wish;
      if (!group?.currencies.includes(currency) || !group.leverages.includes(leverage)) {
        throw new Refusal(422, 'There is no such account to open');
      }
      const account = add({
        kind: 'trading',
        memberId: member.id,
        loginid,
        server_id,
        open_account_type,
        currency,
        leverage,
        server_name: server?.name ?? '',
        mt_type: server?.mt_type ?? '',
        real: server?.real ?? 1,
        account_name: wish.account_name ?? open_account_type,
      });
      if (!currentAccount(member)) makeCurrent(account);
      return account;
    },

    /** Two servers can give one login, so the server counts wherever it is named. */
    findAccount(member: Owner, named: AccountName): Account {
      const server = named.server_name ?? named.exchange_name ?? named.servername;
      const found = accountsOf(member).find(
        ({ loginid, server_id, server_name }) =>
          loginid === Number(named.loginid) &&
          (!named.server_id || server_id === Number(named.server_id)) &&
          (!server || server_name === server),
      );
      if (!found) throw new Refusal(404, 'There is no such account');
      return found;
    },

    /** Another one takes the place of a current account that goes to the archive. */
    archive(account: Account, isArchived: boolean): void {
      account.isArchived = isArchived;
      const member = { id: account.memberId };
      const current = currentAccount(member);
      if (current && !current.isArchived) return;
      const next = accountsOf(member).find((other) => !other.isArchived);
      account.isCurrent = false;
      if (next) makeCurrent(next);
    },
  };
}
