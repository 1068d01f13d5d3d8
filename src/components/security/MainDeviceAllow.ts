import { createContext, use } from 'react';

import type { DeviceInfo } from '@/core/api/securityApi';

export interface MainDeviceAllow {
  /** Shows which device has to agree. `onDismiss` is called when the user no longer wants to wait. */
  openVerifyPopup: (device: DeviceInfo, onDismiss?: () => void) => void;
  closeVerifyPopup: () => void;
}

export const MainDeviceAllowContext = createContext<MainDeviceAllow | undefined>(undefined);

export function useMainDeviceAllow(): MainDeviceAllow {
  const value = use(MainDeviceAllowContext);
  if (!value) throw new Error('useMainDeviceAllow must be used within a MainDeviceAllowProvider');
  return value;
}
