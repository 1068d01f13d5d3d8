import { applyAccount, type OpenedAccount } from '@/core/api/accountApi';
import { isEnvelope } from '@/core/http/envelope';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { store } from '@/store';
import { holdLogin } from '@/store/session';
import { selectAccountLoginId } from '@/store/slice/AccountSlice';
import { trade } from '@/store/trading/useTrade';

import { reloadAccounts } from './useAccountLists';

const CODE = {
  /** The account is open all the same. */
  OPENED: 10513,
  /** Whatever the member chooses. */
  NOT_NOW: 10524,
  PROFILE_INCOMPLETE: 10514,
  SERVER_FULL: 10215,
};

/** What keeps the member from another account. */
export interface Refusal {
  reason: 'profile' | 'limit';
  message: string;
}

export function refusalOf(failure: unknown): Refusal | undefined {
  if (!isEnvelope(failure)) return undefined;
  const { code, message } = failure;
  if (code === CODE.PROFILE_INCOMPLETE) return { reason: 'profile', message };
  return code === CODE.SERVER_FULL ? { reason: 'limit', message } : undefined;
}

async function showOpened(): Promise<void> {
  // A member's first account becomes the current one.
  if (Number(selectAccountLoginId(store.getState())) === 0) await trade.updateAccount();
  reloadAccounts('platform');
}

/**
 * Opens a trading account and says so. Gives nothing when none can be had for now, which it says too,
 * and after a sign-out.
 */
export async function openAccount(
  application: Parameters<typeof applyAccount>[0],
): Promise<OpenedAccount | undefined> {
  const success = i18n.t('externalCreateAccount:createSuccess');
  const isSameLogin = holdLogin();
  try {
    const { data, message } = await applyAccount(application);
    if (!isSameLogin()) return undefined;
    Toast.success(message || success);
    void showOpened();
    return data;
  } catch (failure) {
    if (!isSameLogin()) return undefined;
    // Without an answer it may have been opened all the same.
    if (!isEnvelope(failure)) reloadAccounts('platform');
    else if (failure.code === CODE.NOT_NOW) {
      Toast.error(failure.message);
      return undefined;
    } else if (failure.code === CODE.OPENED) {
      Toast.success(success);
      void showOpened();
      return failure.data as OpenedAccount;
    }
    throw failure;
  }
}
