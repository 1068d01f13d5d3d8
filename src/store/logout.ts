import { NavigationService } from '@/core/navigation/NavigationService';

import { clearToken } from './session';

/** Signs the member out. No way back leads to what they had open. */
export async function logout(): Promise<void> {
  await clearToken();
  NavigationService.reset('login');
}
