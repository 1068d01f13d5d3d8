import { useEffect, useRef, useState } from 'react';

import { WebSite } from '@/components/media/WebSite';
import { useColorMode } from '@/components/theme/ColorMode';
import type { WebViewHandle } from '@/platform/WebView';

import { addressOf, LET_SCROLL, type Widget } from './widgets';

interface WidgetPageProps {
  widget: Widget;
  title: string;
  token?: string;
}

/** A page of the rewards service, which gets the member's token when it asks. */
export function WidgetPage({ widget, title, token }: WidgetPageProps) {
  const { colorMode } = useColorMode();
  const page = useRef<WebViewHandle>(null);
  const { tokenOrigin } = widget;

  // A request that comes before the token waits for it.
  const [requests, setRequests] = useState(0);
  useEffect(() => {
    if (!requests || !token) return;
    page.current?.postMessage({ type: 'RETURNINGAI_WIDGET_TOKEN', value: token }, tokenOrigin);
  }, [requests, token, tokenOrigin]);

  return (
    <WebSite
      ref={page}
      page="reward"
      source={{ uri: addressOf(widget, colorMode) }}
      label={title}
      scriptBeforeLoad={LET_SCROLL}
      onMessage={() => setRequests((count) => count + 1)}
      phoneProps={{
        showsHorizontalScrollIndicator: false,
        showsVerticalScrollIndicator: false,
        overScrollMode: 'content',
      }}
      className="bg-background-0"
    />
  );
}
