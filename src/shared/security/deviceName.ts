import type { DeviceInfo } from '@/core/api/securityApi';

/** A device by its system and browser. */
export const deviceName = ({ os = '', browser = '', browser_version = '' }: DeviceInfo): string =>
  `${os} / ${browser} ${browser_version}`.trim();
