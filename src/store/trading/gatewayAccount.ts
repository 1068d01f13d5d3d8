import { mtSafeCodeApi } from '@/core/api/tradeApi';
import type { RequestOptions } from '@/core/http/client';
import type { SocketAccount } from '@/core/trading/types';

import { store } from '../index';

/** What the gateway is told of an account. */
export type GatewayAccount = Pick<SocketAccount, 'server_host' | 'server_name' | 'loginid'>;

export const addressOf = ({ server_host, server_name, loginid }: GatewayAccount): string =>
  `${server_host}?auth=1&servername=${encodeURIComponent(server_name)}` +
  `&loginid=${encodeURIComponent(loginid)}`;

export const isSameAccount = (a: GatewayAccount, b: GatewayAccount): boolean =>
  a.loginid === b.loginid && a.server_host === b.server_host && a.server_name === b.server_name;

/** Visitors, and members without an account, only watch quotes. */
export const needsAuthorisation = ({ loginid }: GatewayAccount): boolean =>
  store.getState().auth.isLoggedIn && Number(loginid) !== 0;

/** The frame with which one client may introduce itself, once. */
export async function requestAuthFrame(
  { server_name, loginid }: GatewayAccount,
  options: RequestOptions,
): Promise<string> {
  const query = { exchange_name: server_name, loginid: String(loginid) };
  const { data } = await mtSafeCodeApi(query, options);
  if (!data.safe_code) throw new Error('No code to introduce the client with');
  return `auth:${data.safe_code}`;
}
