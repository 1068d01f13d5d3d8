import { useState } from 'react';

import { useCountdown } from '@/core/hooks/useCountdown';

/**
 * What a control that asks for a verification code shows. `request` gives the seconds to wait until
 * the next code; 0 leaves the control ready. A recipient who has got none yet need not wait.
 */
export function useSendCode(request: () => Promise<number>, recipient?: string) {
  const countdown = useCountdown();
  const [served, setServed] = useState<readonly (string | undefined)[]>([]);
  const [isSending, setSending] = useState(false);
  const secondsLeft = served.includes(recipient) ? countdown.secondsLeft : 0;

  const send = async () => {
    setSending(true);
    const wait = await request();
    if (wait > 0) {
      // Those before go on waiting, or two could be sent codes in turns without end.
      setServed(countdown.secondsLeft > 0 ? [...served, recipient] : [recipient]);
      countdown.start(wait);
    }
    setSending(false);
  };
  return { isSending, secondsLeft, isReady: !isSending && secondsLeft === 0, send };
}
