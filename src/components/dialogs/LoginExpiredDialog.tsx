import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';

import { resetLoginExpiredAlertState } from '@/core/http/client';
import { closeOthers, getCurrentRouteName } from '@/core/navigation/navigationRef';
import { NavigationService } from '@/core/navigation/NavigationService';
import { isPublicRoute } from '@/core/navigation/rules';
import { registerLoginExpiredAlert } from '@/store/loginExpired';
import { logout } from '@/store/logout';
import { clearToken } from '@/store/session';

import { ActionsheetSuccess } from './ActionsheetSuccess';
import { globalDialogs } from './globalDialogs';

const { open, place } = globalDialogs.loginExpired;

/** Signs out, but lets the user stay on a screen that needs no login. */
async function stayAsVisitor() {
  const route = getCurrentRouteName() ?? '';
  try {
    await clearToken();
  } finally {
    if (isPublicRoute(route)) closeOthers();
    else NavigationService.reset('homeTabs');
  }
}

/** Whatever comes of it, the next expired login shows the dialog again. */
const leave = (signOut: () => Promise<void>) =>
  void signOut()
    .catch(() => {})
    .finally(resetLoginExpiredAlertState);

/** Opened by the request layer when a login has expired and cannot be renewed. */
export function LoginExpiredDialog() {
  const { t } = useTranslation();

  useEffect(() => registerLoginExpiredAlert(open), []);

  return (
    <ActionsheetSuccess
      ref={place}
      title={t('alertDialog.loginExpired.title')}
      label={t('alertDialog.loginExpired.message')}
      leftButtonText={t('alertDialog.loginExpired.cancelText')}
      rightButtonText={t('alertDialog.loginExpired.confirmText')}
      onCancel={() => leave(stayAsVisitor)}
      onConfirm={() => leave(logout)}
    />
  );
}
