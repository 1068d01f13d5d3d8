import type { Account } from '../sandbox/book/records';
import type { Member } from '../sandbox/broker';
import type { Sandbox } from '../sandbox/server';

export function memberOf({ broker }: Sandbox, email: string): Member {
  const member = broker.members.find((one) => one.email === email);
  if (!member) throw new Error(`The sandbox knows no ${email}`);
  return member;
}

/** The member's first trading account. */
export function accountOf(sandbox: Sandbox, email: string): Account {
  const [account] = sandbox.book.accountsOf(memberOf(sandbox, email));
  if (!account) throw new Error(`${email} has no account`);
  return account;
}

/** What the app keeps of a member's login on a device, as an earlier start would have left it there. */
export async function storedLogin(
  sandbox: Sandbox,
  email: string,
): Promise<Record<string, string>> {
  const { access_token, refresh_token, expire_time } = sandbox.broker.signIn(
    memberOf(sandbox, email),
  );
  const reply = await fetch(`${sandbox.url}/api/member/info`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${access_token}` },
  });
  const { data: userInfo } = (await reply.json()) as { data: unknown };
  return {
    access_token,
    refresh_token,
    token_expire_time: String(expire_time),
    'persist:auth': JSON.stringify({
      isLoggedIn: 'true',
      userInfo: JSON.stringify(userInfo),
      _persist: '{"version":-1}',
    }),
  };
}
