import { switchAppMode } from '@/core/navigation/appMode';
import { NavigationService } from '@/core/navigation/NavigationService';

import { clearToken } from './session';

export async function logout(): Promise<void> {
  void switchAppMode('user');
  await clearToken();
  NavigationService.navigate('login');
}
