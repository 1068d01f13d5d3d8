import { Toast } from '@/core/toast';
import { getLogin } from '@/store/session';

/**
 * Waits for a change that the member has asked for, does what follows from it, and says that it is done.
 * Whoever else is signed in by then has changed nothing, and hears nothing.
 */
export async function announce(
  change: Promise<unknown>,
  message: string | undefined,
  followUp?: () => unknown,
): Promise<void> {
  const login = getLogin();
  await change;
  if (getLogin() !== login) return;
  await followUp?.();
  if (message) Toast.success(message);
}
