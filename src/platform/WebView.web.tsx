import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import type { WebViewProps } from './webView.types';

export type { WebViewHandle, WebViewProps } from './webView.types';

/** Gives a page the same way to the app as on phones, and takes scripts from the app. */
const BRIDGE = `
window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') };
addEventListener('message', (event) => {
  if (event.source !== parent || typeof event.data?.runScript !== 'string') return;
  event.stopImmediatePropagation();
  (0, eval)(event.data.runScript);
});`;

const SANDBOX = 'allow-scripts allow-forms allow-popups allow-modals';

const scriptElement = (code: string) =>
  `<script>${code.replaceAll('</script', '<\\/script')}</script>`;

const isOwnAddress = (uri: string) =>
  new URL(uri, window.location.href).origin === window.location.origin;

/**
 * A web page inside the app, in a frame. A page given as text cannot reach the app's storage. At an
 * address both scripts run after loading, and only if the page comes from the app's own server.
 */
export function WebView({
  ref,
  source,
  label,
  scriptBeforeLoad = '',
  scriptAfterLoad = '',
  onMessage,
  onLoadStart,
  onLoadEnd,
  scrollEnabled = true,
  allowsMedia = false,
  className,
  style,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const page = 'uri' in source ? source.uri : source.html;
  const isOwn = 'uri' in source && isOwnAddress(page);

  const start = useEffectEvent(() => onLoadStart?.());
  useEffect(() => start(), [page]);

  const hear = useEffectEvent(({ source, data, origin }: MessageEvent<unknown>) => {
    if (!source || source !== frame.current?.contentWindow) return;
    onMessage?.(typeof data === 'string' ? data : JSON.stringify(data), origin);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  useImperativeHandle(ref, () => {
    const postMessage = (message: unknown, targetOrigin: string) =>
      frame.current?.contentWindow?.postMessage(message, targetOrigin);
    return { postMessage, runScript: (script) => postMessage({ runScript: script }, '*') };
  }, []);

  const finish = () => {
    if (isOwn) {
      const script = document.createElement('script');
      // A script that ends without a semicolon would be called with the next one.
      script.text = [BRIDGE, scriptBeforeLoad, scriptAfterLoad].join('\n;');
      frame.current?.contentDocument?.head.append(script);
    }
    onLoadEnd?.();
  };

  const afterLoad = `addEventListener('load', () => {${scriptAfterLoad}\n});`;
  const content =
    'uri' in source
      ? { src: page, sandbox: isOwn ? undefined : `${SANDBOX} allow-same-origin` }
      : {
          srcDoc: scriptElement([BRIDGE, scriptBeforeLoad, afterLoad].join('\n;')) + page,
          sandbox: SANDBOX,
        };

  return (
    <View className={className} style={[{ flex: 1 }, style]}>
      <iframe
        // A new page in the same frame would become a step of the browser's history.
        key={page}
        ref={frame}
        title={label ?? new URL('uri' in source ? page : '', window.location.href).host}
        {...content}
        allow={allowsMedia ? 'camera; microphone; autoplay; fullscreen' : 'fullscreen'}
        scrolling={scrollEnabled ? 'auto' : 'no'}
        onLoad={finish}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  );
}
