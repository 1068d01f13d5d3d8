import { getCheckTradePermission } from '../api/tradeApi';
import { showInfoDialog } from '../events';
import type { RequestOptions } from '../http/client';
import { i18n } from '../i18n';
import { forgetWithLogin } from '../memberData';
import { createObservable } from '../observable';
import { isRecord } from '../records';

import { formatAmount } from './format';
import {
  buildMinimumDepositRequirementFromTradePermission,
  getLoginId,
  getServerId,
  type DepositAccount,
} from './minimumDeposit';
import type { Numeric, TradePermission } from './types';

/** Only a plain "0" blocks: what is not known is allowed. */
export const isCanTradeValue = (value: unknown): boolean => String(value ?? '') !== '0';

/** The permission in an answer about one account, which may come as a list of one. */
export function readTradePermission(data: unknown): TradePermission | undefined {
  const entry: unknown = Array.isArray(data) ? data[0] : data;
  return isRecord(entry) ? entry : undefined;
}

export const parseCanTradeFromResponseData = (data: unknown): boolean =>
  isCanTradeValue(readTradePermission(data)?.can_trade);

/** The name of an account in the answer about all accounts; empty when a part is missing. */
export const buildTradePermissionAccountKey = (serverId?: Numeric, loginid?: Numeric): string =>
  String(serverId ?? '') && String(loginid ?? '') ? `${serverId}_${loginid}` : '';

export const parseCheckTradePermissionListData = (
  data: unknown,
): Record<string, TradePermission> =>
  isRecord(data) && !Array.isArray(data) && !('can_trade' in data)
    ? (data as Record<string, TradePermission>)
    : {};

/** How the server is asked about an account; undefined for the wallet and for what is no account. */
export function resolveMtPermissionParams(account?: DepositAccount | null) {
  if (!account || account.type === 'wallet') return undefined;
  const loginid = getLoginId(account);
  const server_id = Number(getServerId(account));
  return loginid && loginid !== '0' && server_id ? { loginid, server_id } : undefined;
}

// One verdict for the whole app, on the account that was asked about last.

export const tradeVerdict = createObservable(true);
export const { get: getCanTrade, set: setCanTrade } = tradeVerdict;
forgetWithLogin(() => setCanTrade(true));

function explainBlock(permission: TradePermission, currency: string): void {
  const requirement = buildMinimumDepositRequirementFromTradePermission(permission, currency);
  const content = requirement.isSatisfied ? 'content' : 'pendingContent';
  showInfoDialog({
    title: i18n.t('trade:tradePermissionDialog.title'),
    content: i18n.t(`trade:tradePermissionDialog.${content}`, {
      amount: formatAmount(requirement.minimumAmount, 2),
      paid: formatAmount(requirement.paidAmount, 2),
      remaining: formatAmount(requirement.remainingAmount, 2),
      currency,
    }),
  });
}

/**
 * Asks before the user trades. Gives the way to explain in a dialog what has yet to be deposited, if
 * anything has. Without an answer the user may go on: the trade server decides in the end.
 */
export async function findMissingDeposit(
  loginid: Numeric | undefined,
  serverId: Numeric | undefined,
  currency: string,
  options?: RequestOptions,
): Promise<(() => void) | undefined> {
  const params = resolveMtPermissionParams({ loginid, server_id: serverId });
  if (!params) return undefined;
  try {
    const { data } = await getCheckTradePermission(params, options);
    const permission = readTradePermission(data);
    const isAllowed = isCanTradeValue(permission?.can_trade);
    setCanTrade(isAllowed);
    return permission && !isAllowed ? () => explainBlock(permission, currency) : undefined;
  } catch {
    return undefined;
  }
}

/** Whether the user may trade. A refusal explains itself. */
export async function checkMtTradePermissionOnAction(
  loginid: Numeric | undefined,
  serverId: Numeric | undefined,
  currency = 'USD',
): Promise<boolean> {
  const explain = await findMissingDeposit(loginid, serverId, currency);
  explain?.();
  return !explain;
}
