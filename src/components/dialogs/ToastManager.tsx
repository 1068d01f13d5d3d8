import { useEffect, useState } from 'react';

import { FloatingLayer } from '@/components/ui/Overlay';
import { setToastTarget, type ToastRecord } from '@/core/toast';

import { ToastContainer } from './ToastContainer';

/** Draws the toast of the whole app, one at a time. Mounted once, near the root. */
export function ToastManager() {
  const [shown, setShown] = useState<ToastRecord>();

  useEffect(() => {
    let newest: ToastRecord | undefined;
    const show = (toast?: ToastRecord) => {
      newest = toast;
      setShown(toast);
    };
    setToastTarget({
      add(toast) {
        const added: ToastRecord = {
          ...toast,
          onClose() {
            // A newer toast may have taken the place while this one ended.
            if (newest !== added) return;
            show();
            toast.onClose?.();
          },
        };
        show(added);
      },
      remove: () => show(),
    });
  }, []);

  return (
    shown && (
      <FloatingLayer>
        <ToastContainer {...shown} />
      </FloatingLayer>
    )
  );
}
