import { useEffect, useRef } from 'react';

import { parseRecord } from '@/core/records';
import { OutsidePage } from '@/shared/funding/OutsidePage';

/**
 * Hands over what the page posts to its own window. What it posts to the window around it arrives by
 * itself.
 */
const FORWARD_MESSAGES = `(() => {
  const tell = (data) => window.ReactNativeWebView.postMessage(JSON.stringify(data));
  addEventListener('message', ({ data }) => tell(data));
  addEventListener('load', () => tell({ type: 'page_loaded' }));
  addEventListener('beforeunload', () => tell({ type: 'page_unload' }));
})()`;

const ENDS: unknown[] = ['payment_success', 'payment_error', 'payment_cancel'];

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
      isOpen={!!url}
      url={url}
      label={label}
      scriptAfterLoad={FORWARD_MESSAGES}
      onMessage={(text) => {
        if (ENDS.includes(parseRecord(text).type)) end();
      }}
      onError={end}
      onClose={end}
    />
  );
}
