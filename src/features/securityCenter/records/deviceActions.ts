import type { LoginDevice } from '@/core/api/securityApi';

export type DeviceAction = 'exit' | 'remove' | 'setAsPrimary';

/** Flags come as numbers or texts. */
const isSet = (flag: unknown): boolean => String(flag) === '1';

export const isSignedIn = (device: LoginDevice): boolean => isSet(device.login_status);
export const isCurrent = (device: LoginDevice): boolean => isSet(device.current_device);
export const isPrimary = (device: LoginDevice): boolean => isSet(device.is_default);

/** What the member may do with a device. Only a phone that is signed in can approve the others. */
export function actionsFor(device: LoginDevice): DeviceAction[] {
  const { type, device_id, is_default, is_device } = device;
  const isOrdinary = String(is_default) === '0';
  const actions: DeviceAction[] = [];
  if (!isCurrent(device)) {
    if (isSignedIn(device)) actions.push('exit');
    else if (isOrdinary) actions.push('remove');
  }
  const isPhone = type === 'app' && !!device_id && (is_device === undefined || isSet(is_device));
  if (isPhone && isSignedIn(device) && isOrdinary) actions.push('setAsPrimary');
  return actions;
}
