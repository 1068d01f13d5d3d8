import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewProps } from './webView.types';

export type { WebViewHandle, WebViewProps } from './webView.types';

/** A web page inside the app. */
export function WebView({
  ref,
  source,
  scriptBeforeLoad,
  scriptAfterLoad,
  onMessage,
  onLoadStart,
  onLoadEnd,
  onError,
  scrollEnabled = true,
  allowsSwipes = false,
  allowsMedia = false,
  phoneProps,
  className,
  style,
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => {
    const runScript = (script: string) => view.current?.injectJavaScript(`${script};true`);
    return {
      runScript,
      postMessage(message, targetOrigin) {
        const origin = JSON.stringify(targetOrigin);
        // Another page might have put a function of its own in the place of `postMessage`.
        runScript(
          `if(location.origin===${origin})postMessage(${JSON.stringify(message)},${origin})`,
        );
      },
    };
  }, []);

  const isFile = 'uri' in source && source.uri.startsWith('file:');
  return (
    <View className={className} style={[styles.frame, style]}>
      <NativeWebView
        ref={view}
        source={source}
        injectedJavaScriptBeforeContentLoaded={scriptBeforeLoad}
        injectedJavaScript={scriptAfterLoad}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data, nativeEvent.url)}
        onLoadStart={({ nativeEvent }) => onLoadStart?.(nativeEvent)}
        onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent)}
        onError={({ nativeEvent }) => onError?.(nativeEvent)}
        onHttpError={({ nativeEvent }) => onError?.(nativeEvent)}
        scrollEnabled={scrollEnabled}
        nestedScrollEnabled
        bounces={false}
        allowsBackForwardNavigationGestures={allowsSwipes}
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        mediaPlaybackRequiresUserAction={!allowsMedia}
        mediaCapturePermissionGrantType={allowsMedia ? 'grant' : 'prompt'}
        sharedCookiesEnabled
        mixedContentMode="compatibility"
        scalesPageToFit={'uri' in source}
        setSupportMultipleWindows={false}
        androidLayerType="hardware"
        allowFileAccess={isFile}
        originWhitelist={isFile ? ['file://*'] : undefined}
        style={styles.page}
        {...phoneProps}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  page: { backgroundColor: 'transparent' },
});
