import { useEffect, useSyncExternalStore } from 'react';

import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn, selectUserId } from '@/store/slice/AuthSlice';

import {
  getSecurityReminder,
  hideSecurityAlert,
  persistSecurityAlertSnoozeForToday,
  refreshSecurityConfig,
  setReminderMember,
  subscribeSecurityReminder,
} from './reminder';

/** The member's safety record and the reminder of it, one of each for the whole app. */
export function useGlobalSecurityAlert() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const userId = useAppSelector(selectUserId);
  const { isShown, config } = useSyncExternalStore(subscribeSecurityReminder, getSecurityReminder);

  useEffect(() => {
    void setReminderMember({ isLoggedIn, userId });
  }, [isLoggedIn, userId]);

  return {
    showAlert: isShown,
    hideSecurityAlert,
    securityConfig: config,
    refreshSecurityConfig,
    /** For those who have just changed a verification method. */
    updateSecurityVerificationStatus: refreshSecurityConfig,
    persistSecurityAlertSnoozeForToday,
  };
}
