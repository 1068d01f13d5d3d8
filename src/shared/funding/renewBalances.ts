import { appEvents } from '@/core/events';
import { reloadAccounts } from '@/shared/accounts/useAccountLists';
import { trade } from '@/store/trading/useTrade';

/**
 * Brings balances and account cards up to date after money has moved, or may have. A first deposit
 * opens the member's first account too.
 */
export function renewBalances(): void {
  void trade.renewAccount();
  reloadAccounts('platform');
  appEvents.emit('money:moved');
}
