import { useEffect, useRef, useState } from 'react';

import type { VersionInfo } from '@/core/types';
import { UpdateDialog, type UpdateDialogRef } from '@/features/update/UpdateDialog';
import { selectOfferedVersion } from '@/shared/update/offeredVersion';
import { checkForUpdate } from '@/shared/update/updateCheck';
import { useAppSelector } from '@/store/hooks';

const DELAY = 1000;

/** Offers a newer version a moment after the configuration has named one. */
export function UpdatePrompt() {
  const offered = useAppSelector(selectOfferedVersion);
  const dialog = useRef<UpdateDialogRef>(null);
  const [offer, setOffer] = useState<{ versionInfo: VersionInfo; isForceUpdate: boolean }>();

  useEffect(() => {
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
  }, [offered]);

  return offer ? <UpdateDialog ref={dialog} {...offer} /> : null;
}
