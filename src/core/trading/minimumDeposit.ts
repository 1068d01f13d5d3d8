import { Decimal } from 'decimal.js';

import { toNumber } from '../format/amount';

import type { Numeric, TradePermission } from './types';

/** What a live account must have received before it may trade. */
export interface MinimumDepositRequirement {
  minimumAmount: number;
  paidAmount: number;
  remainingAmount: number;
  currency: string;
  /** Trading is still off. */
  isLocked: boolean;
  isSatisfied: boolean;
}

type Flag = Numeric | boolean | null;

/** An account as the account lists and the funding forms know it. */
export interface DepositAccount {
  loginid?: Numeric;
  login?: Numeric;
  value?: Numeric;
  server_id?: Numeric;
  serverId?: Numeric;
  server_name?: string;
  exchange_name?: string;
  mt_type?: string;
  account_type_name?: string;
  open_account_type?: string;
  account_type?: Numeric;
  real?: Numeric;
  /** "wallet": the member's wallet. */
  type?: string;
  currency?: string;
  trade_permission_enabled?: Flag;
  never_had_trade_permission?: Flag;
  minimum_deposit_paid?: Numeric;
  cumulative_deposit_amount?: Numeric;
  total_in_amount?: Numeric;
  deposit_amount?: Numeric;
}

interface MinimumDepositRule {
  serverId?: string;
  serverName?: string;
  mtType?: string;
  accountType?: string;
  amount: number;
  currency: string;
}

const GENERAL_RULE: MinimumDepositRule = { amount: 500, currency: 'USD' };

/** The first rule that fits an account counts; what a rule leaves out fits every account. */
export const minimumDepositRules: readonly MinimumDepositRule[] = [
  {
    serverId: '101',
    serverName: 'GPW-Rmfr_1',
    mtType: 'MT5',
    accountType: 'Standard',
    amount: 100,
    currency: 'USD',
  },
  { serverId: '102', serverName: 'QEL-Demo_4', mtType: 'MT4', amount: 300, currency: 'USD' },
  GENERAL_RULE,
];

const isOn = (flag: Flag | undefined): boolean => Number(flag) === 1;

export const getLoginId = ({ loginid, login, value }: DepositAccount): string =>
  String(loginid ?? login ?? value ?? '').trim();

export const getServerId = ({ server_id, serverId }: DepositAccount): string =>
  String(server_id ?? serverId ?? '');

export function getMinimumDepositRule(account: DepositAccount): MinimumDepositRule {
  const facts = {
    serverId: getServerId(account),
    serverName: account.server_name ?? account.exchange_name,
    mtType: account.mt_type,
    accountType: String(
      account.account_type_name ?? account.open_account_type ?? account.account_type,
    ),
  };
  const fits = ({ amount, currency, ...conditions }: MinimumDepositRule) =>
    Object.entries(conditions).every(
      ([name, value]) => facts[name as keyof typeof facts] === value,
    );
  return minimumDepositRules.find(fits) ?? GENERAL_RULE;
}

export const getAccountPaidDepositAmount = (account: DepositAccount): number =>
  toNumber(
    account.minimum_deposit_paid ??
      account.cumulative_deposit_amount ??
      account.total_in_amount ??
      account.deposit_amount,
  );

/** Only a live account that has never been allowed to trade waits for deposits. */
export const isMinimumDepositRestrictedAccount = (account: DepositAccount): boolean =>
  account.type !== 'wallet' &&
  String(account.real) !== '0' &&
  Number(getLoginId(account)) > 0 &&
  !isOn(account.trade_permission_enabled) &&
  isOn(account.never_had_trade_permission);

function buildRequirement(
  minimumAmount: number,
  paidAmount: number,
  currency: string,
  shortfall = new Decimal(minimumAmount).minus(paidAmount).toNumber(),
): MinimumDepositRequirement {
  const remainingAmount = Math.max(0, shortfall);
  const isSatisfied = remainingAmount === 0 || paidAmount >= minimumAmount;
  return {
    minimumAmount,
    paidAmount,
    remainingAmount,
    currency,
    isLocked: !isSatisfied,
    isSatisfied,
  };
}

/** By the app's own rules, for accounts of which the server has told nothing. */
export function getMinimumDepositRequirement(
  account: DepositAccount,
): MinimumDepositRequirement | undefined {
  if (!isMinimumDepositRestrictedAccount(account)) return undefined;
  const { amount, currency } = getMinimumDepositRule(account);
  return buildRequirement(amount, getAccountPaidDepositAmount(account), currency);
}

export function buildMinimumDepositRequirementFromTradePermission(
  permission: TradePermission,
  currency = 'USD',
): MinimumDepositRequirement {
  const { readonly_min_deposit, current_balance, shortfall_amount } = permission;
  const isShortfallKnown = (shortfall_amount ?? '') !== '';
  return buildRequirement(
    toNumber(readonly_min_deposit),
    toNumber(current_balance),
    currency,
    isShortfallKnown ? toNumber(shortfall_amount) : undefined,
  );
}

export function willSatisfyMinimumDeposit(account: DepositAccount, amount: Numeric): boolean {
  const requirement = getMinimumDepositRequirement(account);
  return requirement !== undefined && toNumber(amount) >= requirement.remainingAmount;
}

export const getVisibleMinimumDepositRequirement = (
  requirement?: MinimumDepositRequirement,
): MinimumDepositRequirement | undefined => (requirement?.isLocked ? requirement : undefined);

/** Account cards and deposit screens go by the amounts alone. */
export const getVisibleMinimumDepositRequirementForFunds = (
  requirement?: MinimumDepositRequirement,
): MinimumDepositRequirement | undefined =>
  requirement && requirement.paidAmount < requirement.minimumAmount ? requirement : undefined;
