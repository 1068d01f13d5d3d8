import { readDecimal } from '@/components/forms/decimalText';
import type { FieldErrors } from '@/components/forms/useFieldErrors';
import type { NewQelSignal } from '@/core/api/smartCopyPublisherApi';

import { getMinimumDepositRange } from '../../pieces/publish/minimumDeposit';
import { NO_RATIOS, toShares, typedNumber, type Ratios } from '../../pieces/publish/ratios';
import type { NewAccount } from '../../pieces/publish/wizard/useAccountStep';

import type { SmartProfile } from './release';

/** Standard accounts count in cents where they can, the others in dollars. */
const CURRENCIES: Record<string, readonly [string, string] | undefined> = {
  STD: ['USC', 'USD'],
  STP: ['USC', 'USD'],
  ECN: ['USD', 'USC'],
};

/** With which currency a type of account begins, also where the server does not offer it. */
export function presetCurrency(type: string, offered: readonly string[]): string | undefined {
  const [first, second] = CURRENCIES[type] ?? [];
  return first && offered.includes(first) ? first : second;
}

/** Dollars that a publisher can ask of each follower at least. */
const DEPOSITS = { min: 10, max: 10_000 };
/** Percent of the profit. */
const FEES = { min: 1, max: 50 };

export interface SignalValues extends SmartProfile, Ratios {
  minimumDeposit: string;
  fee: string;
  /** How many of which unit a settlement period has. */
  periodLength: string;
  periodUnit: string;
}

export const NEW_SIGNAL: SignalValues = {
  ...NO_RATIOS,
  name: '',
  desc: '',
  photo: '',
  isOvert: 1,
  minimumDeposit: '',
  fee: '',
  periodLength: '1',
  periodUnit: '',
};

/** What followers of a signal in this currency can be asked for. */
export const depositsIn = (currency: string) => getMinimumDepositRange(DEPOSITS, currency)!;

type Terms = 'minimumDeposit' | 'fee' | 'periodLength';
type Messages = Record<'name' | 'desc' | 'photo' | Terms | 'depositRange' | 'feeRange', string>;

const isWithin = (text: string, { min, max }: typeof DEPOSITS): boolean =>
  Number(readDecimal(text)) >= min && Number(readDecimal(text)) <= max;

/** What is wrong with the fields, apart from the shares of sharers and inviters. */
export function checkSignal(
  values: SignalValues,
  currency: string,
  messages: Messages,
): FieldErrors<'name' | 'desc' | 'photo' | Terms> {
  const { minimumDeposit, fee, periodLength, periodUnit } = values;
  const found: ReturnType<typeof checkSignal> = {};
  for (const name of ['name', 'desc', 'photo', 'minimumDeposit', 'fee'] as const) {
    if (!values[name].trim()) found[name] = messages[name];
  }
  if (minimumDeposit && !isWithin(minimumDeposit, depositsIn(currency))) {
    found.minimumDeposit = messages.depositRange;
  }
  if (fee && !isWithin(fee, FEES)) found.fee = messages.feeRange;
  const length = typedNumber(periodLength);
  if (!periodUnit || !Number.isInteger(length) || length < 1) {
    found.periodLength = messages.periodLength;
  }
  return found;
}

/** What the two steps say, as the server takes it. */
export const toNewSignal = (
  account: NewAccount,
  values: SignalValues,
  check_content_result: 1 | 2,
): NewQelSignal => ({
  ...account,
  name: values.name,
  description: values.desc,
  profile_photo: values.photo,
  is_overt: values.isOvert,
  minimum_deposit: typedNumber(values.minimumDeposit),
  performace_fee: typedNumber(values.fee),
  settle_interval_type: values.periodUnit,
  settle_interval_value: typedNumber(values.periodLength),
  ...toShares(values),
  check_content_result,
});
