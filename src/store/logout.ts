import { NavigationService } from '@/core/navigation/NavigationService';

import { clearToken } from './session';

/** Signs the member out, as `clearToken` does. No way back leads to what they had open. */
export async function logout(): Promise<void> {
  try {
    await clearToken();
  } finally {
    NavigationService.reset('login');
  }
}
