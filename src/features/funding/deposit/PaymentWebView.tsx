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
  useEffect(() => {
    if (url) hasEnded.current = false;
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
      onError={end}
      onClose={end}
    />
  );
}
