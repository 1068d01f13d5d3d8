import { useEffect, useRef, useState } from 'react';

import { LoadingWebView } from '@/components/media/LoadingWebView';
import { useColorMode } from '@/components/theme/ColorMode';
import type { WebViewHandle } from '@/platform/WebView';

import { asksForToken, PAGE_SCRIPT, tokenMessage } from './tokenMessages';
import { addressOf, type Widget } from './widgets';

interface WidgetPageProps {
  widget: Widget;
  title: string;
  /** Pages of these origins may ask for the token. */
  origins: readonly string[];
  token?: string;
}

/** A page of the rewards service, which gets the member's token when it asks. */
export function WidgetPage({ widget, title, origins, token }: WidgetPageProps) {
  const { colorMode } = useColorMode();
  const page = useRef<WebViewHandle>(null);
  const { tokenOrigin } = widget;

  // A request that comes before the token waits for it.
  const [requests, setRequests] = useState(0);
  useEffect(() => {
    if (requests && token) page.current?.postMessage(tokenMessage(token), tokenOrigin);
  }, [requests, token, tokenOrigin]);

  return (
    <LoadingWebView
      ref={page}
      source={{ uri: addressOf(widget, colorMode) }}
      label={title}
      scriptBeforeLoad={PAGE_SCRIPT}
      onMessage={(text, address) => {
        if (asksForToken(text, address, origins)) setRequests((count) => count + 1);
      }}
      phoneProps={{
        showsHorizontalScrollIndicator: false,
        showsVerticalScrollIndicator: false,
        overScrollMode: 'content',
      }}
      className="bg-background-0"
    />
  );
}
