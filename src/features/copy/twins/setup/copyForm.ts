import type { FieldErrors } from '@/components/forms/useFieldErrors';
import type { FollowAccount } from '@/core/api/accountApi';
import type { CopySettings } from '@/core/api/followSetupApi';
import { readAmount } from '@/core/format/amount';
import type { CopySetupSignal } from '@/core/navigation/routeParams';
import type { Numeric } from '@/core/trading/types';

import { typedNumber } from '../../pieces/publish/ratios';
import type { CopyAccount } from '../accounts/useFollowAccounts';
import { platformName } from '../platformName';
import { symbolNames } from '../symbolNames';

import { buildSymbolMatch, readSymbolMatch, rulesFor, type MatchRule } from './matchRules';

/** The smallest part of the signal's lots that can be copied: 1 percent. */
export const LEAST_TIMES = 0.01;

export const SUBSCRIPTIONS = { monthly: 1, quarterly: 3, halfYear: 6, yearly: 12 } as const;
export type Subscription = keyof typeof SUBSCRIPTIONS;

interface AccountRules {
  suffixRules: readonly MatchRule[];
  exactRules: readonly MatchRule[];
}

export interface CopyForm extends AccountRules {
  /** The one that shall copy, once the member has chosen it. */
  account: FollowAccount | undefined;
  direction: 'positive' | 'reverse';
  /** The multiplier; "" while its field shows none. */
  times: number | '';
  /** Undefined for all, also those that the signal gets later. */
  symbols: readonly string[] | undefined;
  subscription: Subscription | undefined;
  /** Whether a copy that runs is paid for longer. */
  prolongs: boolean;
  hasTakeProfit: boolean;
  takeProfit: string;
  hasStopLoss: boolean;
  stopLoss: string;
  /** What the accounts that were chosen before had, for whoever goes back to them. */
  leftRules: Readonly<Record<string, AccountRules>>;
  agrees: boolean;
}

/** An amount above 0 as its field shows it. */
function amountText(came: Numeric | undefined): string {
  const amount = readAmount(came);
  return amount?.greaterThan(0) ? amount.toFixed() : '';
}

/** What the form starts with: as little as possible of a new signal, or all that a copy has been set to. */
export function startCopyForm(
  signal: CopySetupSignal,
  isEdit: boolean,
  hasMoneyLimits = true,
): CopyForm {
  const copy = isEdit ? signal : undefined;
  const times = copy?.FollowNumber ?? '';
  const symbols = symbolNames(copy?.Symbols);
  const rules = readSymbolMatch(copy?.SymbolMatch);
  const limits = hasMoneyLimits ? copy : undefined;
  const takeProfit = amountText(limits?.TargetProfit);
  const stopLoss = amountText(limits?.StopLoss);
  return {
    account: undefined,
    direction: String(copy?.Direct) === '1' ? 'reverse' : 'positive',
    times: times === '' ? LEAST_TIMES : (readAmount(times)?.toNumber() ?? ''),
    symbols: symbols.length > 0 ? symbols : undefined,
    subscription: isEdit ? undefined : 'monthly',
    prolongs: false,
    hasTakeProfit: takeProfit !== '',
    takeProfit,
    hasStopLoss: stopLoss !== '',
    stopLoss,
    suffixRules: rules.suffix,
    exactRules: rules.exact,
    leftRules: {},
    agrees: true,
  };
}

/** The account that a copy runs on. */
export const runningAccount = ({
  Server,
  Login,
  mt_type,
}: CopySetupSignal): CopyAccount | undefined =>
  Server && Login
    ? { server_name: Server, loginid: Number(Login), mt_type: platformName(mt_type) ?? '' }
    : undefined;

const keyOf = ({ server_name, loginid }: CopyAccount): string => `${server_name}/${loginid}`;

/** What choosing an account changes: it starts with the rules of the last one, and finds its own again. */
export function chooseAccount(
  { suffixRules, exactRules, leftRules }: CopyForm,
  account: FollowAccount,
  last: CopyAccount | undefined,
): Partial<CopyForm> {
  const known = last ? { ...leftRules, [keyOf(last)]: { suffixRules, exactRules } } : leftRules;
  const carry = (rules: readonly MatchRule[]) =>
    rules.map((rule) => ({ ...rule, isCarried: true }));
  return {
    account,
    leftRules: known,
    suffixRules: carry(suffixRules),
    exactRules: carry(exactRules),
    ...known[keyOf(account)],
  };
}

/** Whether exactly the names of one list stand in the other. */
export const areSameNames = (some: readonly string[], others: readonly string[]): boolean =>
  some.length === others.length && some.every((name) => others.includes(name));

export type CopyField =
  'account' | 'symbols' | 'subscription' | 'times' | 'takeProfit' | 'stopLoss' | 'agrees';

interface CopyCheck {
  form: CopyForm;
  account: CopyAccount | undefined;
  /** The names that the form shows as chosen. */
  symbols: readonly string[];
  /** What is said of each field that is not in order. */
  texts: Record<CopyField, string>;
}

export function checkCopyForm({
  form,
  account,
  symbols,
  texts,
}: CopyCheck): FieldErrors<CopyField> {
  const isWrong: Record<CopyField, boolean> = {
    account: !account,
    symbols: symbols.length === 0,
    subscription: form.prolongs && !form.subscription,
    times: !(Number(form.times) >= LEAST_TIMES),
    takeProfit: form.hasTakeProfit && !(typedNumber(form.takeProfit) > 0),
    stopLoss: form.hasStopLoss && !(typedNumber(form.stopLoss) > 0),
    agrees: !form.agrees,
  };
  return Object.fromEntries(
    Object.entries(texts).filter(([field]) => isWrong[field as CopyField]),
  ) as FieldErrors<CopyField>;
}

interface CopyOptions {
  isEdit: boolean;
  account: CopyAccount;
  /** All that the signal trades. */
  offered: readonly string[];
  /** All that the account trades; empty while that is not known. */
  accountSymbols: readonly string[];
  inviteCode?: string;
}

/** What the form says, as the server takes it. */
export function toCopySettings(
  form: CopyForm,
  { isEdit, account, offered, accountSymbols, inviteCode }: CopyOptions,
): Omit<CopySettings, 'fund_password'> {
  const { symbols = [] } = form;
  const months = form.subscription ? SUBSCRIPTIONS[form.subscription] : 1;
  const hold = (rules: readonly MatchRule[]) =>
    rulesFor(rules, form.symbols ?? offered, accountSymbols);
  const match = buildSymbolMatch(hold(form.suffixRules), hold(form.exactRules));
  return {
    server_name: account.server_name,
    loginid: account.loginid,
    mt_type: account.mt_type,
    sub_month: isEdit && !form.prolongs ? '' : months,
    direct: form.direction === 'reverse' ? 1 : 0,
    follow_type: 0,
    follow_times: Number(form.times),
    ...(inviteCode && { invite_code: inviteCode }),
    // An empty list stands for all.
    symbols: areSameNames(symbols, offered) ? [] : [...symbols],
    ...(match && { symbol_match: match }),
    ...(form.hasTakeProfit && { target_profit: typedNumber(form.takeProfit) }),
    ...(form.hasStopLoss && { stop_loss: typedNumber(form.stopLoss) }),
  };
}
