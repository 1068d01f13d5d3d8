import { useState } from 'react';

import { useCountdown } from '@/core/hooks/useCountdown';

/**
 * What a control that asks for a verification code shows. `request` gives the seconds to wait until
 * the next code; 0 leaves the control ready.
 */
export function useSendCode(request: () => Promise<number>) {
  const { secondsLeft, start } = useCountdown();
  const [isSending, setSending] = useState(false);

  const send = async () => {
    setSending(true);
    start(await request());
    setSending(false);
  };
  return { isSending, secondsLeft, isReady: !isSending && secondsLeft === 0, send };
}
