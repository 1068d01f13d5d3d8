import { useEffect, useState } from 'react';

import { addaffDeviceApi } from '@/core/api/deviceApi';
import { getUniqueId, normalizeDeviceId, persistDeviceId } from '@/core/deviceId';
import { getInstalledVersion } from '@/platform/device';

import { startAttribution } from './startAttribution';

async function register(uniqueId: string, installId: string): Promise<void> {
  const { data } = await addaffDeviceApi({
    appsflyer_id: installId,
    unique_id: uniqueId,
    app_version: getInstalledVersion() || '1.0.0',
    client_type: 1,
    firebase_id: '',
    idfa: '',
    gaid: '',
    oaid: '',
    caid: '',
    uuid: '',
    device_name: '',
    device_model: '',
    system_info: '',
    manu_facturer: '',
    fcm_token: '',
  });
  const given = normalizeDeviceId(data.device_id) || normalizeDeviceId(data.deivce_id);
  await persistDeviceId(given || uniqueId);
}

/** Makes this install known to the server at every start, and again once its attribution id is known. */
export function DeviceRegistration() {
  const [uniqueId, setUniqueId] = useState('');
  const [installId, setInstallId] = useState('');

  useEffect(() => {
    void startAttribution((id) => setInstallId(normalizeDeviceId(id)));
    void getUniqueId().then(async (value) => {
      const id = normalizeDeviceId(value);
      // Requests carry the phone's own id until the server has given one.
      await persistDeviceId(id).catch(() => {});
      setUniqueId(id);
    });
  }, []);

  useEffect(() => {
    // A failed registration leaves the phone's own id in place.
    if (uniqueId) register(uniqueId, installId).catch(() => {});
  }, [uniqueId, installId]);

  return null;
}
