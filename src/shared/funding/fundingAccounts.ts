import type { PickerOption } from '@/components/forms/picker/options';
import type { FundingAccountRecord, getMyWalletList } from '@/core/api/fundingApi';
import { asSent } from '@/core/format/money';
import type { AccountParam } from '@/core/navigation/routeParams';
import type { Numeric } from '@/core/trading/types';

/** An account that money can come from or go to, or the member's wallet. */
export interface FundingAccountOption extends PickerOption, Partial<FundingAccountRecord> {
  /** Its own in the list: two servers, or an account and the wallet, can share a login. */
  value: string;
  login: number;
  loginid: Numeric;
  /** "wallet", "MT4" or "MT5". */
  type: string;
  currency: string;
  balance: Numeric;
  available: Numeric;
  subLabel: string;
}

type Listed = NonNullable<Awaited<ReturnType<typeof getMyWalletList>>['data']>;

export const isWallet = (account: { type?: string }): boolean => account.type === 'wallet';

const moneyText = ({ available, currency }: Pick<FundingAccountRecord, 'available' | 'currency'>) =>
  [asSent(available), currency].filter(Boolean).join('   ');

/** The accounts in the server's order, then the wallet. */
export function toOptions(listed: Listed | undefined): FundingAccountOption[] {
  const { mt = [], wallet } = listed ?? {};
  const isShared = (login: number) => mt.filter((account) => account.login === login).length > 1;
  const accounts = mt.map((account) => {
    const type = `MT${account.ver ?? ''}`;
    return {
      ...account,
      // Of two with one login, the server tells the member which is which.
      label: [account.login, isShared(account.login) && account.server_name]
        .filter(Boolean)
        .join(' '),
      subLabel: moneyText(account),
      value: `${account.server_id}_${account.login}`,
      loginid: account.loginid ?? account.login,
      exchange_name: account.exchange_name ?? account.server_name,
      type,
      mt_type: account.mt_type ?? type,
    };
  });
  if (!wallet) return accounts;
  const { amount, currency } = wallet;
  const login = Number(wallet.id);
  const money = { login, balance: amount, available: amount, currency };
  const texts = { label: String(login), subLabel: moneyText(money) };
  return [
    ...accounts,
    { ...money, ...texts, value: 'wallet', loginid: login, type: 'wallet', mt_type: 'wallet' },
  ];
}

/** The account that a screen was opened for. One without a server is the wallet if its number fits. */
export function findAccount(
  options: readonly FundingAccountOption[],
  { value, server_id }: AccountParam,
): FundingAccountOption | undefined {
  const named = options.filter(({ login }) => login === Number(value));
  return Number(server_id)
    ? named.find((account) => Number(account.server_id) === Number(server_id))
    : (named.find(isWallet) ?? named[0]);
}

export interface AccountChoice {
  /** The row that stood in the field last; null when the member shall pick anew. */
  picked?: string | null;
  /** The account that the screen was opened for. */
  wanted?: AccountParam;
  /** Leaves the first choice to the member. */
  noAutoSelect?: boolean;
}

/**
 * The account that a form works with. One that stood in it or that it was opened for, and that is not
 * on offer, leaves the choice to the member, or the money would go where nobody meant it to.
 */
export function chooseAccount(
  options: readonly FundingAccountOption[],
  { picked, wanted, noAutoSelect = false }: AccountChoice,
): FundingAccountOption | undefined {
  const first = noAutoSelect ? undefined : options.find(({ disabled }) => !disabled);
  const own = options.find(({ value }) => value === picked);
  if (own) return own.disabled ? (first ?? own) : own;
  if (picked !== undefined) return undefined;
  return Number(wanted?.value) && wanted ? findAccount(options, wanted) : first;
}
