import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import device from '@/assets/images/base/device.png';
import approved from '@/assets/images/base/success.png';
import denied from '@/assets/images/base/warning.png';
import { SimpleActionsheet } from '@/components/security/SimpleActionsheet';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { timestampToFullDateTime } from '@/core/format/date';
import { useThrottle } from '@/core/hooks/useThrottle';
import { getToastMessages } from '@/core/texts';
import { Toast } from '@/core/toast';
import {
  deviceAuthEvents,
  deviceAuthSocket,
  type DeviceAuthRequest,
} from '@/store/security/deviceAuthSocket';

import { DeviceFacts } from './DeviceFacts';

type Answer = 'confirm_auth' | 'cancel_auth';

/** A question comes up under whatever the member is about to press, and must not take that for an answer. */
const READING_TIME = 500;

/** Asks the member whether they are behind what another device wants to do. */
export function ApprovalSheets() {
  const { t } = useTranslation('securityCenter');
  const [request, setRequest] = useState<DeviceAuthRequest>();
  const [view, setView] = useState<'closed' | 'question' | Answer>('closed');
  const [isRead, setRead] = useState(false);

  useEffect(() => {
    const ask = (next: DeviceAuthRequest) => {
      setRequest(next);
      setView('question');
      setRead(false);
    };
    deviceAuthEvents.on('show_auth_tip', ask);
    return () => void deviceAuthEvents.off('show_auth_tip', ask);
  }, []);

  useEffect(() => {
    const timer = setTimeout(() => setRead(true), READING_TIME);
    return () => clearTimeout(timer);
  }, [request]);

  function answer(event: Answer) {
    const socket = deviceAuthSocket.getInstance();
    if (request && socket?.connected) {
      socket.emit(event, request);
      setView(event);
    } else {
      // The question stays, so that the member can answer again.
      Toast.error(getToastMessages().NETWORK_ERROR);
    }
  }
  const confirm = useThrottle(() => answer('confirm_auth'));
  const deny = useThrottle(() => answer('cancel_auth'));

  const close = () => setView('closed');
  const { city = '', create_time = 0 } = request?.device_info ?? {};
  return (
    <>
      <SimpleActionsheet
        isOpen={view === 'question'}
        onClose={close}
        hasBackArrow
        picture={device}
        title={t('mainDeviceAllow.question')}
        footerComponent={
          <View className="flex-row gap-3">
            <Button
              variant="outline"
              disabled={!isRead}
              className="h-12 flex-1"
              onPress={() => deny()}
            >
              <Icon name="cha" size={16} className="text-text-900" />
              <ButtonText>{t('mainDeviceAllow.deny')}</ButtonText>
            </Button>
            <Button disabled={!isRead} className="h-12 flex-1" onPress={() => confirm()}>
              <Icon name="gou" size={16} className="text-text-0" />
              <ButtonText>{t('mainDeviceAllow.confirm')}</ButtonText>
            </Button>
          </View>
        }
      >
        <DeviceFacts
          device={request?.device_info}
          facts={[
            { title: t('mainDeviceAllow.location'), value: city },
            {
              title: t('mainDeviceAllow.time'),
              value: timestampToFullDateTime(create_time),
            },
          ]}
        />
      </SimpleActionsheet>
      <SimpleActionsheet
        isOpen={view === 'confirm_auth'}
        onClose={close}
        picture={approved}
        title={t('mainDeviceAllow.successTitle')}
      />
      <SimpleActionsheet
        isOpen={view === 'cancel_auth'}
        onClose={close}
        picture={denied}
        title={t('mainDeviceAllow.cancelTitle')}
      />
    </>
  );
}
