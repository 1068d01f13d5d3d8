import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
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

const script = (code: string) => `<script>${code.replaceAll('</script', '<\\/script')}</script>`;

const isOwnAddress = (uri: string) =>
  new URL(uri, window.location.href).origin === window.location.origin;

/** The text of the app's own page at the address; undefined until it is there. */
function useOwnPage(uri: string | undefined, onFailure: (reason: string) => void) {
  const [page, setPage] = useState<{ uri: string; html: string }>();
  const fail = useEffectEvent(onFailure);

  useEffect(() => {
    if (uri === undefined) return;
    let isWanted = true;
    fetch(uri)
      .then((reply) => reply.text())
      .then((text) => isWanted && setPage({ uri, html: `<base href="${uri}">${text}` }))
      .catch((error: unknown) => isWanted && fail(String(error)));
    return () => {
      isWanted = false;
    };
  }, [uri]);

  return page?.uri === uri ? page?.html : undefined;
}

/**
 * A web page inside the app, in a sandboxed frame. The app's own pages get an origin of their own
 * there, so that what they show never reaches the app's storage.
 */
export function WebView({
  ref,
  source,
  scriptBeforeLoad = '',
  scriptAfterLoad = '',
  onMessage,
  onLoadStart,
  onLoadEnd,
  onError,
  scrollEnabled = true,
  allowsMedia = false,
  className,
  style,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const uri = 'uri' in source ? source.uri : undefined;
  const isForeign = uri !== undefined && !isOwnAddress(uri);
  const fetched = useOwnPage(isForeign ? undefined : uri, (description) => {
    onError?.({ url: uri ?? '', description });
    onLoadEnd?.();
  });
  const html = 'html' in source ? source.html : fetched;
  const address = uri ?? html;

  const start = useEffectEvent(() => onLoadStart?.());
  useEffect(() => start(), [address]);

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
    return { postMessage, runScript: (code) => postMessage({ runScript: code }, '*') };
  }, []);

  const afterLoad = scriptAfterLoad && `addEventListener('load', () => {${scriptAfterLoad}\n});`;
  const page = isForeign
    ? { src: uri, sandbox: `${SANDBOX} allow-same-origin` }
    : { srcDoc: script(BRIDGE + scriptBeforeLoad + '\n' + afterLoad) + html, sandbox: SANDBOX };

  return (
    <View className={className} style={[{ flex: 1 }, style]}>
      {(isForeign || html !== undefined) && (
        <iframe
          // A new page in the same frame would become a step of the browser's history.
          key={address}
          ref={frame}
          {...page}
          allow={allowsMedia ? 'camera; microphone; autoplay; fullscreen' : 'fullscreen'}
          scrolling={scrollEnabled ? 'auto' : 'no'}
          onLoad={onLoadEnd}
          style={{ border: 0, width: '100%', height: '100%' }}
        />
      )}
    </View>
  );
}
