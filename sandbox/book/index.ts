import { createAccounts } from './accounts';
import { createCases } from './cases';
import { createIdentity } from './identity';
import { createLedger } from './ledger';
import { createPayments } from './payments';
import { createPayoutAccounts } from './payoutAccounts';
import type { Rates } from './rates';
import type { Account } from './records';

interface BookOptions {
  rates: Rates;
  now: () => number;
  freeMoneyOf: (account: Account) => number;
}

/** One truth about accounts and money: every balance, list and report is read from it. */
export function createBook({ rates, now, freeMoneyOf }: BookOptions) {
  const accounts = createAccounts(now);
  const ledger = createLedger(rates, now);
  const cases = createCases(now);
  const payments = createPayments({ accounts, ledger, cases, rates, freeMoneyOf, now });
  return {
    ...accounts,
    ...ledger,
    ...cases,
    ...createIdentity(cases),
    ...payments,
    ...createPayoutAccounts(now),
    rates,
  };
}

export type Book = ReturnType<typeof createBook>;
