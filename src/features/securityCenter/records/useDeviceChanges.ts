import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import type { AlertDialogRef } from '@/components/dialogs/ActionsheetSuccess';
import type { SecurityVerificationRef } from '@/components/security/SecurityVerification';
import {
  exitOtherDevice,
  removeMyDevice,
  setMainDevice,
  type LoginDevice,
} from '@/core/api/securityApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { isLoginExpired, isUnanswered } from '@/core/http/envelope';
import { Toast } from '@/core/toast';
import { announce } from '@/shared/changes/announce';
import { passageHeaders } from '@/shared/security/passageHeaders';

import type { DeviceAction } from './deviceActions';

export interface DeviceChange {
  action: DeviceAction;
  device: LoginDevice;
  /** What the member's verification has given, where the change needs one. */
  passageKey?: string;
}

const MESSAGES = { exit: 'exit', remove: 'remove', setAsPrimary: 'setPrimary' } as const;

function send({ action, device, passageKey }: DeviceChange): Promise<unknown> {
  const { login_id, device_id: device_uuid = '' } = device;
  if (action === 'exit') return exitOtherDevice({ login_id });
  if (action === 'remove') return removeMyDevice({ device_uuid });
  return setMainDevice({ device_uuid }, passageHeaders('set_main_device', passageKey));
}

/** Changes devices one at a time, each once the member has confirmed it or proved who they are. */
export function useDeviceChanges(reload: () => void) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'deviceManage.messages' });
  const dialog = useRef<AlertDialogRef>(null);
  const verification = useRef<SecurityVerificationRef>(null);
  const [asked, setAsked] = useState<DeviceChange>();
  const [running, setRunning, runningNow] = useSyncedState<DeviceChange | undefined>(undefined);

  async function make(change: DeviceChange): Promise<void> {
    if (runningNow.current) return;
    setRunning(change);
    const message = MESSAGES[change.action];
    try {
      await announce(send(change), t(`${message}Success`), reload);
    } catch (failure) {
      // Without an answer it may be done all the same, which the list will tell.
      if (isUnanswered(failure)) reload();
      else if (!isLoginExpired(failure)) Toast.error(t(`${message}Failed`));
    }
    setRunning(undefined);
  }

  return {
    verification,
    question: { ref: dialog, change: asked, onConfirm: () => asked && void make(asked) },
    /** What is on its way to the server. */
    running,
    ask(change: DeviceChange): void {
      if (change.action === 'setAsPrimary') {
        verification.current?.show({
          securityCode: 'set_main_device',
          onSuccess: (passageKey) => void make({ ...change, passageKey }),
        });
      } else {
        setAsked(change);
        dialog.current?.open();
      }
    },
  };
}
