import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { tellFailure } from '@/shared/funding/tellFailure';
import { getLogin } from '@/store/session';

/** Sends what a member wrote, and tells them alone that it has arrived. */
export async function sendWorkOrder(send: () => Promise<unknown>, success: string): Promise<void> {
  const login = getLogin();
  await send();
  if (getLogin() === login) Toast.success(success);
}

/** Without an answer it may have arrived: whoever sends it again unasked asks twice. */
export const tellUnsent = (failure: unknown): void =>
  tellFailure(failure, { unanswered: i18n.t('workOrderCenter:noAnswer') });
