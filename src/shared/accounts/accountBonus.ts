// For funding screens that tell a bonus from the member's own money, which none does at present.
import { getOptMyAccount } from '@/core/api/accountApi';
import { ACCOUNT_TYPE } from '@/core/trading/constants';
import { isSameTradingAccount, type AccountKey } from '@/core/trading/sameAccount';
import type { Numeric } from '@/core/trading/types';

type Amount = Numeric | null;

/** An account as any list or picker gives it. */
export interface BonusAccount extends AccountKey {
  /** "wallet" for the member's wallet; a picker may name the platform here. */
  type?: Numeric | null;
  mt_type?: Numeric | null;
  ver?: Numeric | null;
  login?: Numeric | null;
  credit?: Amount;
  /** What can offset losses; `credit` where it is missing. */
  bonus_credit?: Amount;
  /** What only adds margin. */
  bonus_non_loss_credit?: Amount;
}

/** `key` is that of its label among the texts of `accountManage`. */
export interface BonusRow {
  key: 'creditBonus' | 'nonLossBonus';
  amount: Numeric;
}

type Given<Account> = Account | null | undefined;

/** The platform is written as "MT5", as "5" or as 5. */
function isOnPlatform(account: Given<BonusAccount>, platform: string): boolean {
  if (!account || account.type === 'wallet') return false;
  const version = Number(platform.slice(2));
  return [account.type, account.mt_type, account.ver].some((value) => {
    const text = String(value ?? '').trim();
    return text.toUpperCase() === platform || Number(text) === version;
  });
}

export const isMt4Account = (account: Given<BonusAccount>): boolean =>
  isOnPlatform(account, ACCOUNT_TYPE.MT4);

export const isMt5Account = (account: Given<BonusAccount>): boolean =>
  isOnPlatform(account, ACCOUNT_TYPE.MT5);

/** Commas stand between thousands. */
export function parseBonusAmount(value: Given<Amount>): number {
  const amount = Number(String(value ?? '').replaceAll(',', ''));
  return Number.isFinite(amount) ? amount : 0;
}

export const normalizeAccountBonusFields = <Account extends Given<BonusAccount>>(
  account: Account,
): Account => account && { ...account, bonus_credit: account.bonus_credit ?? account.credit };

function bonusRows(account: Given<BonusAccount>, keys: readonly BonusRow['key'][]): BonusRow[] {
  const { bonus_credit, bonus_non_loss_credit } = normalizeAccountBonusFields(account) ?? {};
  const rows = [
    { key: 'creditBonus', amount: bonus_credit ?? 0 },
    { key: 'nonLossBonus', amount: bonus_non_loss_credit ?? 0 },
  ] as const;
  return rows.filter(({ key, amount }) => keys.includes(key) && parseBonusAmount(amount) !== 0);
}

/** The bonus that an account has; MT4 knows one kind only. */
export function getVisibleAccountBonusRows(account: Given<BonusAccount>): BonusRow[] {
  if (isMt5Account(account)) return bonusRows(account, ['creditBonus', 'nonLossBonus']);
  return isMt4Account(account) ? bonusRows(account, ['creditBonus']) : [];
}

/** The bonus that a withdrawal touches. */
export const getWithdrawVisibleAccountBonusRows = (account: Given<BonusAccount>): BonusRow[] =>
  isMt5Account(account) ? bonusRows(account, ['creditBonus', 'nonLossBonus']) : [];

/** Completes the bonus of an account whose record came without it. Never fails. */
export async function mergeMtAccountBonusFields<Account extends Given<BonusAccount>>(
  account: Account,
): Promise<Account> {
  if (!account || !isMt5Account(account) || getVisibleAccountBonusRows(account).length > 0) {
    return account;
  }
  try {
    const { data } = await getOptMyAccount({ type: 'all', sort_type: 'newest' });
    const key = { ...account, loginid: account.loginid ?? account.login };
    const record = data?.find((one) => isSameTradingAccount(one, key));
    if (!record) return account;
    return {
      ...account,
      bonus_credit: record.bonus_credit ?? record.credit,
      bonus_non_loss_credit: record.bonus_non_loss_credit,
      ver: account.ver || record.ver,
      mt_type: account.mt_type || record.mt_type,
    };
  } catch {
    return account;
  }
}
