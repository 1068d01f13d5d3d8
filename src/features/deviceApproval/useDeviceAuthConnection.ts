import { useEffect } from 'react';

import { useAppActive } from '@/core/hooks/useAppActive';
import { useAppSelector } from '@/store/hooks';
import { deviceAuthSocket } from '@/store/security/deviceAuthSocket';
import { selectToken } from '@/store/slice/AuthSlice';

/** Keeps the connection open while a member is signed in and looks at the app. */
export function useDeviceAuthConnection(): void {
  const token = useAppSelector(selectToken);

  useEffect(() => {
    if (!token) return;
    deviceAuthSocket.init();
    return deviceAuthSocket.disconnect;
  }, [token]);

  useAppActive(
    () => token && deviceAuthSocket.init(),
    () => deviceAuthSocket.disconnect(),
  );
}
