import { useTranslation } from 'react-i18next';

import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { LoginDevice } from '@/core/api/securityApi';
import { formatDateTimer } from '@/core/format/date';
import { deviceName } from '@/shared/security/deviceName';

import { actionsFor, isCurrent, isPrimary, isSignedIn, type DeviceAction } from './deviceActions';
import { RecordCard } from './RecordCard';
import { regionOf } from './recordTexts';

interface DeviceCardProps {
  device: LoginDevice;
  /** Another change is on its way, of this device or another. */
  isResting: boolean;
  /** The one that is on its way for this device. */
  running?: DeviceAction;
  onAction: (action: DeviceAction) => void;
}

export function DeviceCard({ device, isResting, running, onAction }: DeviceCardProps) {
  const { t } = useTranslation('securityCenter');
  const actions = actionsFor(device);
  return (
    <RecordCard
      title={deviceName(device)}
      status={
        <>
          {isSignedIn(device) ? (
            <StatusBadge tone="info" text={t('deviceManage.status.loggedIn')} />
          ) : (
            <StatusBadge tone="error" text={t('deviceManage.status.loggedOut')} />
          )}
          {isCurrent(device) && (
            <StatusBadge tone="neutral" text={t('deviceManage.labels.currentDevice')} />
          )}
          {isPrimary(device) && (
            <StatusBadge tone="primary" text={t('deviceManage.labels.primaryDevice')} />
          )}
        </>
      }
      facts={[
        {
          title: t('deviceManage.labels.recentLogin'),
          value: formatDateTimer(device.last_login_time),
        },
        { title: t('logs.labels.ip'), value: device.ip },
        { title: t('logs.labels.region'), value: regionOf(device) },
        { title: t('deviceManage.labels.deviceId'), value: device.device_id || '--' },
        { title: t('deviceManage.labels.location'), value: device.type || '--' },
      ]}
      actions={
        actions.length > 0 &&
        actions.map((action) => (
          <Button
            key={action}
            variant="outline"
            className="h-9 px-3"
            disabled={isResting}
            aria-busy={running === action}
            onPress={() => onAction(action)}
          >
            {running === action && <ButtonSpinner />}
            <ButtonText className="text-xs">{t(`deviceManage.actions.${action}`)}</ButtonText>
          </Button>
        ))
      }
    />
  );
}
