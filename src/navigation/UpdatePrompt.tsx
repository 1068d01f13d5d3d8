import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAppActive } from '@/core/hooks/useAppActive';
import type { VersionInfo } from '@/core/types';
import { UpdateDialog, type UpdateDialogRef } from '@/features/update/UpdateDialog';
import { selectOfferedVersion } from '@/shared/update/offeredVersion';
import { checkForUpdate } from '@/shared/update/updateCheck';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { fetchConfig } from '@/store/slice/ConfigSlice';

const DELAY = 1000;

/** Offers a newer version a moment after the configuration has named one, until it names none. */
export function UpdatePrompt() {
  const offered = useAppSelector(selectOfferedVersion);
  const dialog = useRef<UpdateDialogRef>(null);
  const [offer, setOffer] = useState<{ versionInfo: VersionInfo; isForceUpdate: boolean }>();
  const [isOpen, setIsOpen] = useState(false);

  const isShown = useEffectEvent(() => isOpen);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isCurrent = true;
    void checkForUpdate(offered).then(({ shouldShowDialog, versionInfo, isForceUpdate }) => {
      if (!isCurrent) return;
      if (!shouldShowDialog || !versionInfo) return dialog.current?.close();
      setOffer({ versionInfo, isForceUpdate });
      // Whoever closes it meanwhile must not see it again.
      if (!isShown()) timer = setTimeout(() => dialog.current?.open(), DELAY);
    });
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [offered]);

  // A forced one may have been a mistake, and keeps the member from all they have.
  useAppActive((wasInBackground) => {
    if (wasInBackground && isOpen && offer?.isForceUpdate) {
      void store.dispatch(fetchConfig({ isBackground: true }));
    }
  });

  return offer ? <UpdateDialog ref={dialog} {...offer} onVisibilityChange={setIsOpen} /> : null;
}
