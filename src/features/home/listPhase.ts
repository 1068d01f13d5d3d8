import type { AccountState } from '@/store/slice/AccountSlice';

/** What stands under the column heads of the quote list. */
export type ListPhase = 'placeholders' | 'rows' | 'failed' | 'empty';

export function listPhase(account: AccountState): ListPhase {
  if (account.isSkeletonLoading) return 'placeholders';
  if (account.tradeSymbol.length > 0) return 'rows';
  if (account.tradeTypesLoading || account.tradeSymbolLoading) return 'placeholders';
  if (account.tradeTypesError ?? account.tradeSymbolError) return 'failed';
  // At the very start nothing has been asked for yet.
  return account.tradeTypes.length > 0 ? 'empty' : 'placeholders';
}
