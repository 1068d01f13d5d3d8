import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import type { Draft } from './drafts';

/** Lets a submission wait for the files of its step. */
export function useFilesArrived(draft: Draft) {
  const [awaited, setAwaited] = useState<Draft>();
  const leave = useRef(() => {});
  useEffect(() => () => leave.current(), [draft]);

  return {
    isWaiting: awaited === draft,
    /** False when the member has left the step meanwhile. */
    async filesArrived(): Promise<boolean> {
      if (!draft.isUploading()) return true;
      Keyboard.dismiss();
      setAwaited(draft);
      const isHere = await Promise.race([
        draft.uploaded().then(() => true),
        new Promise<boolean>((resolve) => (leave.current = () => resolve(false))),
      ]);
      setAwaited(undefined);
      return isHere;
    },
  };
}
