import { Decimal } from 'decimal.js';

import { Refusal } from '../reply';

import type { createAccounts } from './accounts';
import type { createCases } from './cases';
import type { createLedger } from './ledger';
import type { Rates } from './rates';
import { isManaged, type Account, type Movement, type Side, type State } from './records';
import { SERVERS } from './servers';

interface Services {
  accounts: ReturnType<typeof createAccounts>;
  ledger: ReturnType<typeof createLedger>;
  cases: ReturnType<typeof createCases>;
  rates: Rates;
  /** What an account can give away, its open positions considered. */
  freeMoneyOf: (account: Account) => number;
  now: () => number;
}

interface Options {
  /** Of the side outside; the account's own unless it is given. */
  currency?: string;
  /** In the account's currency. */
  fee?: number;
  /** What the member was promised for one unit; the present one unless it is given. */
  rate?: number;
  /** The way that it takes outside. */
  channel?: string;
}

/** Where a member's first deposit opens an account, which is in dollars as the wallet is. */
const FIRST_SERVER = 101;

/** The ways in which members move their money. */
export function createPayments({ accounts, ledger, cases, rates, freeMoneyOf, now }: Services) {
  /** Where a deposit arrives: the first one on the account that it opens. */
  function destinationOf(named: Account): Account {
    const member = { id: named.memberId };
    if (accounts.accountsOf(member).some(({ real }) => real)) return named;
    const opened = accounts.openAccount(member, { server_id: FIRST_SERVER });
    accounts.makeCurrent(opened);
    return opened;
  }

  /** Money on its way; `to` gets what is left after the fee. */
  function move(
    kind: Movement['kind'],
    state: State,
    from: Side,
    to: Omit<Side, 'amount'>,
    { fee = 0, rate, channel }: Omit<Options, 'currency'> = {},
  ): Movement {
    if (!(from.amount > fee)) throw new Refusal(422, 'Please enter a valid amount');
    if ([from.account, to.account].some((account) => account && isManaged(account))) {
      throw new Refusal(422, 'This account is managed for investors');
    }
    if (from.account && from.amount > freeMoneyOf(from.account)) {
      throw new Refusal(422, 'Insufficient balance');
    }
    const left = new Decimal(from.amount).minus(fee);
    const amount =
      rate === undefined
        ? rates.convert(left, from.currency, to.currency)
        : rates.round(left.times(rate), to.currency, Decimal.ROUND_DOWN);
    return ledger.write<Movement>({
      kind,
      state,
      from,
      fee,
      channel,
      requestedAt: now(),
      to: { ...to, amount },
      rate: rate ?? rates.rate(from.currency, to.currency),
    });
  }

  /** Lets a clerk decide a movement that waits. */
  const submit = (kind: 'deposit' | 'withdrawal', { memberId }: Account, movement: Movement) =>
    cases.openCase({ memberId, kind }, (state) => {
      const { to } = movement;
      const account = to.account && state === 'done' ? destinationOf(to.account) : to.account;
      ledger.write<Movement>({ ...movement, to: { ...to, account }, state, decidedAt: now() });
    });

  const side = (account: Account) => ({ account, currency: account.currency });

  return {
    firstDeposit: ({ id }: { id: number }): Movement | undefined =>
      ledger
        .movements()
        .find(
          ({ kind, state, to }) =>
            kind === 'deposit' && state === 'done' && to.account?.memberId === id,
        ),
    /** All that a member has deposited, in dollars, with what a clerk still looks for. */
    depositedBy: ({ id }: { id: number }): number =>
      rates.round(
        Decimal.sum(
          0,
          ...ledger
            .movements()
            .filter(
              ({ kind, state, to }) =>
                kind === 'deposit' && state !== 'refused' && to.account?.memberId === id,
            )
            .map(({ from }) => rates.convert(from.amount, from.currency, 'USD')),
        ),
        'USD',
      ),
    /** What of a member's money has left one place and waits to reach another, in dollars. */
    onItsWay: ({ id }: { id: number }, wanted: 'copy' | 'investment'): number =>
      Decimal.sum(
        0,
        ...ledger
          .movements()
          .filter(
            ({ kind, state, from }) =>
              kind === wanted && state === 'waiting' && from.account?.memberId === id,
          )
          .map(({ from }) => rates.convert(from.amount, from.currency, 'USD')),
      ).toNumber(),
    /** What has to be paid into an account before it may trade, and what has been. */
    firstFunding(account: Account): { minimum: number; paid: number } {
      const { currency, server_id, open_account_type } = account;
      const server = SERVERS.find(({ id }) => id === server_id);
      const minimum = account.real ? (server?.groups[open_account_type]?.minDeposit ?? 0) : 0;
      const payments = ledger
        .movements(account)
        .filter(
          ({ state, kind, to }) => to.account === account && state === 'done' && kind !== 'bonus',
        )
        .map(({ to }) => to.amount);
      return {
        minimum: rates.convert(minimum, 'USD', currency),
        paid: rates.round(Decimal.sum(0, ...payments), currency),
      };
    },
    /** Money that is there at once, as from a card. */
    deposit: (to: Account, amount: number, { currency = to.currency, ...options }: Options = {}) =>
      move('deposit', 'done', { amount, currency }, side(destinationOf(to)), options),
    /** Money that a clerk has to find first, as from a bank. */
    announceDeposit: (
      to: Account,
      amount: number,
      { currency = to.currency, rate }: Options = {},
    ) =>
      submit('deposit', to, move('deposit', 'waiting', { amount, currency }, side(to), { rate })),
    withdraw(
      from: Account,
      amount: number,
      { currency = from.currency, ...options }: Options = {},
    ) {
      const leaving = { ...side(from), amount };
      return submit(
        'withdrawal',
        from,
        move('withdrawal', 'waiting', leaving, { currency }, options),
      );
    },
    transfer: (
      from: Account,
      to: Account,
      amount: number,
      { rate }: Pick<Options, 'rate'> = {},
    ): Movement => move('transfer', 'done', { ...side(from), amount }, side(to), { rate }),
    /** Play money for a demo account, and what an external one brings along. */
    topUp(to: Account, amount: number): Movement {
      if (to.real && to.kind !== 'external')
        throw new Refusal(422, 'Only demo accounts can be topped up');
      return move('topUp', 'done', { amount, currency: to.currency }, side(to));
    },
    giveBonus: (to: Account, amount: number): Movement =>
      move('bonus', 'done', { amount, currency: to.currency }, side(to)),
  };
}
