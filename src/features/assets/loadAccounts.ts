import { getOptMyAccount } from '@/core/api/accountApi';
import { store } from '@/store';
import { forceUpdateUserInfo } from '@/store/session';
import { selectUserId } from '@/store/slice/AuthSlice';

/**
 * For a choice among the member's accounts and their wallet, which goes by the member's own id. A reply
 * without any leaves those that are listed.
 */
export async function loadAccounts(type: 'all' | 'live') {
  const isIdKnown = selectUserId(store.getState()) !== undefined;
  const [{ data }] = await Promise.all([
    getOptMyAccount({ type, sort_type: 'newest' }),
    isIdKnown || forceUpdateUserInfo(),
  ]);
  return { data: data?.length ? data : null };
}
