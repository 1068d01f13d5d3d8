import { Decimal } from 'decimal.js';

import type { SmartCopySignal } from '../../../src/core/api/smartCopySignalsApi';
import type { Share } from '../../copying/fees';
import { ALL_TIME, createRecord } from '../../copying/figures';
import type { Services } from '../../reply';
import type { Standing } from '../../smartCopying/listing';
import type { Settlement, SmartCopy, SmartSignal } from '../../smartCopying/records';

export const sum = (amounts: Decimal.Value[]): string => Decimal.sum(0, ...amounts).toFixed(2);

/** What several lists say of signals and copies, read from the book. */
export function createFigures({ book, market, smartCopying }: Services) {
  /** What some settlements have brought a role, or one member in it; in dollars unless another currency is named. */
  function earnedFrom(
    settlements: readonly Settlement[],
    role: Share['role'],
    { member, currency = 'USD' }: { member?: Share['member']; currency?: string } = {},
  ): string {
    const shares = settlements
      .flatMap((settlement) => settlement.shares)
      .filter((share) => share.role === role && (!member || share.member === member));
    return sum(shares.map(({ amount }) => book.rates.convert(amount, 'USD', currency)));
  }

  const settlementsOf = (copies: readonly SmartCopy[]): Settlement[] =>
    smartCopying().settlements.filter(({ copy }) => copies.includes(copy));

  /** What a copy has earned on closed positions, and paid for it. */
  function resultOf(copy: SmartCopy) {
    const profit = createRecord(book, copy.account).profitIn(ALL_TIME);
    const fee = Decimal.sum(0, ...settlementsOf([copy]).map((one) => one.fee)).toNumber();
    return { invested: smartCopying().investedIn(copy), profit, fee, earned: profit - fee };
  }

  /** All who ever have, and those who do now. */
  function followersOf(signal: SmartSignal) {
    const copies = smartCopying().copiesOf(signal);
    return {
      total_copy_count: copies.length,
      total_copy_count_ing: copies.filter(({ closedAt }) => !closedAt).length,
    };
  }

  /** What was paid into a signal's account. */
  const paidInto = ({ account }: SmartSignal): string =>
    sum(
      book
        .movements(account)
        .filter(({ to, state }) => to.account === account && state === 'done')
        .map(({ to }) => to.amount),
    );

  return {
    earnedFrom,
    settlementsOf,
    resultOf,
    followersOf,

    /** In dollars: what decides whether the square shows a signal. */
    standingOf(signal: SmartSignal): Standing {
      const { account, createdAt } = signal;
      const deals = createRecord(book, account).dealsIn(ALL_TIME);
      const inDollars = (amount: number | string) =>
        book.rates.convert(amount, account.currency, 'USD');
      return {
        paidIn: inDollars(paidInto(signal)),
        equity: inDollars(market.figuresOf(account).EQUITY),
        trades: deals.length,
        createdAt,
        tradedAt: deals.at(-1)?.closedAt ?? 0,
      };
    },

    /** The money in a signal, of its publisher and of its followers. */
    moneyOf(signal: SmartSignal) {
      const { account, terms } = signal;
      const { currency } = account;
      const results = smartCopying().copiesOf(signal).map(resultOf);
      const settled = settlementsOf(smartCopying().copiesOf(signal));
      return {
        currency_symbol: currency,
        minimum_deposit: terms.minimum_deposit,
        available_amount: smartCopying().spaceIn(signal),
        performace_fee: terms.performace_fee,
        share1_value: terms.share1_value,
        share2_value: terms.share2_value,
        equity: market.figuresOf(account).EQUITY.toFixed(2),
        in_amount: paidInto(signal),
        strategy_profit: createRecord(book, account).profitIn(ALL_TIME).toFixed(2),
        ...followersOf(signal),
        total_copy_amount: sum(results.map(({ invested }) => invested)),
        copy_profit: sum(results.map(({ profit }) => profit)),
        total_performace_fee: earnedFrom(settled, 'publisher', { currency }),
        total_share_fee: earnedFrom(settled, 'sharer', { currency }),
        total_invite_fee: earnedFrom(settled, 'inviter', { currency }),
      } satisfies Partial<SmartCopySignal>;
    },
  };
}
