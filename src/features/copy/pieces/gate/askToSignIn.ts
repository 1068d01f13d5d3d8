import { NavigationService } from '@/core/navigation/NavigationService';
import { writePendingNavigation, type PendingNavigation } from '@/core/pendingNavigation';

/** Leads a visitor to the sign-in, and from there to where they want to go on. */
export async function askToSignIn(returnTo?: PendingNavigation): Promise<void> {
  if (returnTo) await writePendingNavigation(returnTo);
  NavigationService.goToLogin();
}
