import { useEffect, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

import device from '@/assets/images/base/device.png';
import {
  MainDeviceAllowContext,
  type MainDeviceAllow,
} from '@/components/security/MainDeviceAllow';
import { SimpleActionsheet } from '@/components/security/SimpleActionsheet';
import type { DeviceInfo } from '@/core/api/securityApi';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { ApprovalSheets } from './ApprovalSheets';
import { DeviceFacts } from './DeviceFacts';
import { useDeviceAuthConnection } from './useDeviceAuthConnection';

interface Wait {
  device: DeviceInfo;
  onDismiss?: () => void;
}

/** Lets one device of the member approve what another does: it asks on the one and waits on the other. */
export function MainDeviceAllowProvider({ children }: { children: ReactNode }) {
  const { t } = useTranslation('securityCenter');
  const [wait, setWait] = useState<Wait>();
  const [popup] = useState<MainDeviceAllow>(() => ({
    openVerifyPopup: (device, onDismiss) => setWait({ device, onDismiss }),
    closeVerifyPopup: () => setWait(undefined),
  }));
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  useDeviceAuthConnection();

  useEffect(() => {
    // Only what waits when a login ends: a sign-in waits here too.
    if (isLoggedIn) return popup.closeVerifyPopup;
  }, [isLoggedIn, popup]);

  return (
    <MainDeviceAllowContext value={popup}>
      {children}
      {/* What one member was asked is no question for the next. */}
      {isLoggedIn && <ApprovalSheets />}
      <SimpleActionsheet
        isOpen={wait !== undefined}
        onClose={() => {
          setWait(undefined);
          wait?.onDismiss?.();
        }}
        hasBackArrow
        picture={device}
        title={t('mainDeviceAllow.verifyingTitle')}
      >
        <DeviceFacts
          device={wait?.device}
          facts={[{ title: t('mainDeviceAllow.deviceId'), value: wait?.device.device_id }]}
        />
      </SimpleActionsheet>
    </MainDeviceAllowContext>
  );
}
