import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import { isHeard, rulesOf, scriptFor } from './webPages';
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

/** What was posted, as phones give it; nothing if it can't be written, such as a record that holds itself. */
function asText(data: unknown): string | undefined {
  try {
    return typeof data === 'string' ? data : JSON.stringify(data);
  } catch {
    return undefined;
  }
}

const scriptElement = (code: string) =>
  `<script>${code.replaceAll('</script', '<\\/script')}</script>`;

/** A script that ends without a semicolon would be called with the next one. */
const join = (...scripts: string[]) => scripts.join('\n;');

/**
 * A web page inside the app, in a frame. A page given as text cannot reach the app's storage. At an
 * address both scripts run after loading, and only if the page comes from the app's own server.
 */
export function WebView({
  ref,
  page,
  source,
  label,
  scriptBeforeLoad,
  scriptAfterLoad = '',
  onMessage,
  onLoadStart,
  onLoadEnd,
  scrollEnabled = true,
  className,
  style,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const { sandbox, hasMedia } = rulesOf(page);
  const content = 'uri' in source ? source.uri : source.html;
  const address = new URL('uri' in source ? source.uri : '', window.location.href);
  const firstScript = join(BRIDGE, scriptFor(page, scriptBeforeLoad));

  const start = useEffectEvent(() => onLoadStart?.());
  useEffect(() => start(), [content]);

  const hear = useEffectEvent(({ source, data, origin }: MessageEvent<unknown>) => {
    if (!source || source !== frame.current?.contentWindow) return;
    const text = asText(data);
    if (text !== undefined && isHeard(page, text, origin, address.href)) onMessage?.(text);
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
    if ('uri' in source && address.origin === window.location.origin) {
      const script = document.createElement('script');
      script.text = join(firstScript, scriptAfterLoad);
      // Nothing is there once the page has led on to another server.
      frame.current?.contentDocument?.head.append(script);
    }
    onLoadEnd?.();
  };

  const written = () => {
    const afterLoad = `addEventListener('load', () => {${scriptAfterLoad}\n});`;
    const runs = sandbox.includes('allow-scripts');
    return (runs ? scriptElement(join(firstScript, afterLoad)) : '') + content;
  };

  return (
    <View className={className} style={[{ flex: 1 }, style]}>
      <iframe
        // A new page in the same frame would become a step of the browser's history.
        key={content}
        ref={frame}
        title={label ?? address.host}
        // Before the address, so that it holds for it.
        sandbox={sandbox}
        {...('uri' in source ? { src: source.uri } : { srcDoc: written() })}
        allow={hasMedia ? 'camera; microphone; autoplay; fullscreen' : 'fullscreen'}
        scrolling={scrollEnabled ? 'auto' : 'no'}
        onLoad={finish}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  );
}
