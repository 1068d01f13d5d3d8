import { useTranslation } from 'react-i18next';

import { InfoList, type InfoListRow } from '@/components/lists/InfoList';
import type { DeviceInfo } from '@/core/api/securityApi';
import { deviceName } from '@/shared/security/deviceName';

interface DeviceFactsProps {
  device: DeviceInfo | undefined;
  facts: readonly InfoListRow[];
}

/** A device by its system and browser, and what else is known. */
export function DeviceFacts({ device, facts }: DeviceFactsProps) {
  const { t } = useTranslation('securityCenter');
  return (
    <InfoList
      data={[{ title: t('mainDeviceAllow.device'), value: deviceName(device ?? {}) }, ...facts]}
      titleClassName="text-sm text-text-700"
      valueClassName="text-sm text-text-900"
      viewClassName="self-stretch rounded-lg border border-border-100 p-4"
    />
  );
}
