import { ask } from '../http/ask';

/** What the server keeps of an install. It still expects the fields that this app leaves empty. */
export interface DeviceRegistrationRecord {
  /** The install-attribution service's id for this install, "" until known. */
  appsflyer_id: string;
  unique_id: string;
  app_version: string;
  client_type: number;
  firebase_id: string;
  idfa: string;
  gaid: string;
  oaid: string;
  caid: string;
  uuid: string;
  device_name: string;
  device_model: string;
  system_info: string;
  manu_facturer: string;
  fcm_token: string;
}

/** The reply names the id that the server knows the install by, sometimes misspelt. */
export const addaffDeviceApi = (record: DeviceRegistrationRecord) =>
  ask<{ device_id?: unknown; deivce_id?: unknown }>({}, '/api/aff_device/add', record);
