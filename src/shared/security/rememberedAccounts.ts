import { storage } from '@/platform/storage';

export type LoginType = 'email' | 'phone';

/** An account that has signed in on this device with a password. The password is not kept. */
export interface RememberedLoginAccount {
  accountKey: string;
  loginType: LoginType;
  /** The address in lower case, or the digits after the dial code. */
  accountValue: string;
  /** The digits of a phone number's dial code. */
  countryCode?: string;
  displayAccount: string;
  /** Milliseconds since 1970. */
  lastLoginAt: number;
  /** Whether it is the newest of its list. */
  isLastUsed: boolean;
}

export const REMEMBERED_LOGIN_ACCOUNTS_KEYS: Record<LoginType, string> = {
  email: 'rememberedLoginAccounts:email',
  phone: 'rememberedLoginAccounts:phone',
};

const MOST = 10;

export const formatDisplayAccount = (
  loginType: LoginType,
  accountValue: string,
  countryCode?: string,
): string =>
  loginType === 'phone' && countryCode ? `+${countryCode} ${accountValue}` : accountValue;

const digitsOf = (text: string) => text.replace(/\D/g, '');

export function buildRememberedLoginAccount({
  loginType,
  accountValue,
  countryCode = '',
  lastLoginAt = Date.now(),
}: Pick<RememberedLoginAccount, 'loginType' | 'accountValue'> &
  Partial<RememberedLoginAccount>): RememberedLoginAccount {
  const account = { loginType, lastLoginAt, isLastUsed: true };
  if (loginType === 'email') {
    const email = accountValue.trim().toLowerCase();
    return { ...account, accountKey: `email:${email}`, accountValue: email, displayAccount: email };
  }
  const phone = digitsOf(accountValue);
  const code = digitsOf(countryCode);
  return {
    ...account,
    accountKey: `phone:${code}:${phone}`,
    accountValue: phone,
    countryCode: code,
    displayAccount: formatDisplayAccount('phone', phone, code),
  };
}

function isAccount(value: unknown): value is RememberedLoginAccount {
  const account = (value ?? {}) as Partial<RememberedLoginAccount>;
  return (
    typeof account.accountKey === 'string' &&
    (account.loginType === 'email' || account.loginType === 'phone') &&
    typeof account.accountValue === 'string' &&
    typeof account.lastLoginAt === 'number'
  );
}

/** The well-formed entries, newest first. */
const arrange = (entries: unknown[]): RememberedLoginAccount[] =>
  entries
    .filter(isAccount)
    .sort((one, other) => other.lastLoginAt - one.lastLoginAt)
    .map((account, index) => ({
      ...account,
      displayAccount:
        account.displayAccount ||
        formatDisplayAccount(account.loginType, account.accountValue, account.countryCode),
      isLastUsed: index === 0,
    }));

async function read(loginType: LoginType): Promise<unknown[]> {
  try {
    const text = await storage.getItem(REMEMBERED_LOGIN_ACCOUNTS_KEYS[loginType]);
    const entries: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(entries) ? entries : [];
  } catch {
    return [];
  }
}

async function write(loginType: LoginType, entries: unknown[]): Promise<RememberedLoginAccount[]> {
  const accounts = arrange(entries)
    .filter((account) => account.loginType === loginType)
    .slice(0, MOST);
  await storage.setItem(REMEMBERED_LOGIN_ACCOUNTS_KEYS[loginType], JSON.stringify(accounts));
  return accounts;
}

/** Of one kind, or of both. */
export async function getRememberedLoginAccounts(
  loginType?: LoginType,
): Promise<RememberedLoginAccount[]> {
  const lists = loginType ? [read(loginType)] : [read('email'), read('phone')];
  return arrange((await Promise.all(lists)).flat());
}

/** Puts an account first and gives the list of its kind. */
export async function upsertRememberedLoginAccount(
  account: RememberedLoginAccount,
): Promise<RememberedLoginAccount[]> {
  const { loginType, accountKey, lastLoginAt } = account;
  const others = arrange(await read(loginType)).filter((other) => other.accountKey !== accountKey);
  return write(loginType, [{ ...account, lastLoginAt: lastLoginAt || Date.now() }, ...others]);
}

/** Gives the list that the account was in. */
export async function removeRememberedLoginAccount(
  accountKey: string,
): Promise<RememberedLoginAccount[]> {
  const loginType = (['email', 'phone'] as const).find((type) => accountKey.startsWith(`${type}:`));
  if (!loginType) return getRememberedLoginAccounts();
  const others = arrange(await read(loginType)).filter((other) => other.accountKey !== accountKey);
  return write(loginType, others);
}

/** Gives a remembered account its new address, so that the next sign-in offers that. */
export async function changeRememberedEmail(from: string, to: string): Promise<void> {
  const { accountKey } = buildRememberedLoginAccount({ loginType: 'email', accountValue: from });
  const accounts = await getRememberedLoginAccounts('email');
  const account = accounts.find((one) => one.accountKey === accountKey);
  if (!account) return;
  await removeRememberedLoginAccount(accountKey);
  await upsertRememberedLoginAccount(buildRememberedLoginAccount({ ...account, accountValue: to }));
}

export async function clearRememberedLoginAccounts(loginType?: LoginType): Promise<[]> {
  if (loginType) await write(loginType, []);
  else await storage.removeItems(Object.values(REMEMBERED_LOGIN_ACCOUNTS_KEYS));
  return [];
}
