import type * as api from '../../src/core/api/securityApi';
import type { Member } from '../broker';
import { forMember, pageOf, Refusal, signedIn, type Call, type Family } from '../reply';
import { deviceOf, type KnownDevice } from '../security/devices';

import { seedLoginRecords } from './loginRecordSeeds';

const flag = (isSet: boolean): string => (isSet ? '1' : '0');

const found = (device: KnownDevice | undefined): KnownDevice => {
  if (device) return device;
  throw new Refusal(20040, 'This device is not known');
};

export const createLoginRecordHandlers: Family = ({ broker, deviceSocket }) => {
  const { devices, logs, passages } = broker;
  seedLoginRecords(broker);

  const currentDevice = ({ headers }: Pick<Call, 'headers'>) =>
    broker.sessionOf(headers.authorization)?.device;

  function signOut(member: Member, device: KnownDevice): void {
    // Without an id it shares its connection's name with others.
    if (device.device_id) deviceSocket.signOut(member, device.device_id);
    broker.signOut(device);
  }

  return {
    '/api/member/login_device': forMember<typeof api.getMyDeviceList>((call) => {
      const { member, body } = call;
      const list = devices.of(member).map(({ isSignedIn, time, ...device }) => ({
        ...device,
        login_status: flag(isSignedIn),
        current_device: flag(device.login_id === currentDevice(call)?.login_id),
        is_default: flag(device.login_id === devices.main(member)?.login_id),
        last_login_time: time,
      }));
      return { list: pageOf(list, body.page, body.page_size) };
    }),
    '/api/member/logout_my_other_device': forMember<typeof api.exitOtherDevice>(
      ({ member, body, headers }) => {
        signOut(member, found(devices.of(member).find((one) => one.login_id === body.login_id)));
        logs.addOperation(member, deviceOf(headers), 'exit_device');
      },
    ),
    '/api/member/remove_my_device': forMember<typeof api.removeMyDevice>(
      ({ member, body, headers }) => {
        const device = found(devices.find(member, body.device_uuid));
        if (device === devices.main(member)) {
          throw new Refusal(20041, 'The primary device cannot be removed');
        }
        signOut(member, device);
        devices.forget(member, device);
        logs.addOperation(member, deviceOf(headers), 'remove_device');
      },
    ),
    '/api/member/set_main_device': forMember<typeof api.setMainDevice>((call) => {
      const { member, body, headers } = call;
      if (headers.identifierid !== 'set_main_device' || headers.channel !== '1') {
        throw new Refusal(20021, 'Please verify first');
      }
      passages.redeem(call, 'set_main_device', () =>
        devices.setMain(member, found(devices.find(member, body.device_uuid))),
      );
    }),
    '/api/pub/loginOut': (call) => {
      signedIn(call);
      const device = currentDevice(call);
      if (device) broker.signOut(device);
    },

    '/api/member/login_hisotry': forMember<typeof api.getLoginLog>(({ member, body }) => ({
      list: pageOf(logs.signInsOf(member), body.page, body.page_size),
    })),
    '/api/member/operation_log': forMember<typeof api.getOperationLog>(({ member, body }) => ({
      list: pageOf(logs.operationsOf(member), body.page, body.page_size),
    })),
  };
};
