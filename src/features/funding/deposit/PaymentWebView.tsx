import { useEffect, useRef } from 'react';

import { OutsidePage } from '@/shared/funding/OutsidePage';

interface PaymentWebViewProps {
  /** Nothing is shown without one. */
  url: string;
  label: string;
  /** Called once for each address, however the payment ended. The server knows what became of it. */
  onEnd: () => void;
}

/** The page on which the member pays. */
export function PaymentWebView({ url, label, onEnd }: PaymentWebViewProps) {
  const hasEnded = useRef(false);
  const hasRestarted = useRef(false);
  useEffect(() => {
    if (!url) return;
    hasEnded.current = false;
    hasRestarted.current = false;
  }, [url]);

  function end(): void {
    if (hasEnded.current) return;
    hasEnded.current = true;
    onEnd();
  }

  return (
    <OutsidePage
      page="payment"
      isOpen={!!url}
      url={url}
      label={label}
      onMessage={end}
      onRestart={() => void (hasRestarted.current = true)}
      onError={() => {
        // The member may be paying in the bank's app while the page can't be opened anew.
        if (!hasRestarted.current) end();
      }}
      onClose={end}
    />
  );
}
