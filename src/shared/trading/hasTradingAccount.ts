import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { tellRefusal } from '@/core/http/client';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { trade } from '@/store/trading/useTrade';

/**
 * Whether the member has an account to trade on; who has none is told how to get one. An answer that
 * is not wanted any more counts as no, and tells nothing.
 */
export async function hasTradingAccount(isWanted: () => boolean = () => true): Promise<boolean> {
  const access = await trade.checkAuth().catch(tellRefusal);
  if (access === undefined || !isWanted()) return false;
  if (access === 0) globalDialogs.account.open();
  if (access === 2) Toast.error(i18n.t('home:pleaseCreateAccount'));
  return access === 1;
}
