import { useEffect, useRef, useState } from 'react';

import type { VersionInfo } from '@/core/types';
import { UpdateDialog, type UpdateDialogRef } from '@/features/update/UpdateDialog';
import { checkForUpdate, getCurrentPlatformConfig } from '@/shared/update/updateCheck';
import { useAppSelector } from '@/store/hooks';
import {
  selectAndroidConfig,
  selectGoogleConfig,
  selectIOSConfig,
} from '@/store/slice/ConfigSlice';

const DELAY = 1000;

/** Offers a newer version a moment after the configuration has named one. */
export function UpdatePrompt() {
  const android = useAppSelector(selectAndroidConfig);
  const ios = useAppSelector(selectIOSConfig);
  const google = useAppSelector(selectGoogleConfig);
  const dialog = useRef<UpdateDialogRef>(null);
  const [offer, setOffer] = useState<{ versionInfo: VersionInfo; isForceUpdate: boolean }>();

  useEffect(() => {
    const offered = getCurrentPlatformConfig(android, ios, google);
    if (!offered) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isCurrent = true;
    void checkForUpdate(offered).then(({ shouldShowDialog, versionInfo, isForceUpdate }) => {
      if (!isCurrent || !shouldShowDialog || !versionInfo) return;
      setOffer({ versionInfo, isForceUpdate });
      timer = setTimeout(() => dialog.current?.open(), DELAY);
    });
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [android, ios, google]);

  return offer ? <UpdateDialog ref={dialog} {...offer} /> : null;
}
