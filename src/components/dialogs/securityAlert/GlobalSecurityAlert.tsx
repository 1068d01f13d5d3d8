import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Checkbox } from '@/components/widgets/Checkbox';
import { appEvents } from '@/core/events';
import { navigationRef } from '@/core/navigation/navigationRef';

import { ActionsheetSuccess, type AlertDialogRef } from '../ActionsheetSuccess';

import { useGlobalSecurityAlert } from './useGlobalSecurityAlert';

/** After the login screen was in the way. */
const RETRY_MS = 1000;

/** Reminds a member whose account is not protected well enough, and leads to the security centre. */
export function GlobalSecurityAlert() {
  const { t } = useTranslation();
  const { showAlert, hideSecurityAlert, persistSecurityAlertSnoozeForToday } =
    useGlobalSecurityAlert();
  const dialog = useRef<AlertDialogRef>(null);
  const [dontRemindToday, setDontRemindToday] = useState(false);

  useEffect(() => {
    if (!showAlert) return dialog.current?.close();
    if (dialog.current?.open()) return;
    const timer = setTimeout(hideSecurityAlert, RETRY_MS);
    return () => clearTimeout(timer);
  }, [showAlert, hideSecurityAlert]);

  function remindLater() {
    const snooze = dontRemindToday ? persistSecurityAlertSnoozeForToday() : Promise.resolve();
    // A snooze that cannot be kept leaves the reminder as it was.
    void snooze.catch(() => {}).finally(hideSecurityAlert);
  }

  function setUp() {
    appEvents.emit('SECURITY_ALERT_CLOSE');
    hideSecurityAlert();
    navigationRef.navigate('securityCenter', { type: 'phone' });
  }

  return (
    <ActionsheetSuccess
      ref={dialog}
      title={t('securityAlert.title')}
      label={t('securityAlert.message')}
      leftButtonText={t('securityAlert.remindLater')}
      rightButtonText={t('securityAlert.buttonText')}
      onCancel={remindLater}
      onConfirm={setUp}
      // Each reminder starts without the tick.
      onVisibilityChange={() => setDontRemindToday(false)}
    >
      <View className="items-center pt-4">
        <Checkbox
          checked={dontRemindToday}
          size={18}
          indicatorShape="roundedSquare"
          onPress={() => setDontRemindToday(!dontRemindToday)}
        >
          <Text className="text-sm text-text-700">{t('securityAlert.dontRemindToday')}</Text>
        </Checkbox>
      </View>
    </ActionsheetSuccess>
  );
}
