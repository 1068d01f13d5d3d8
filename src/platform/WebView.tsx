import { applicationId } from 'expo-application';
import { useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

import { APP_SCHEME } from './appScheme';
import { openOutside } from './links';
import { phoneScriptFor } from './oneWindow';
import { usePageRestart } from './usePageRestart';
import { isHeard, outsideLink, rulesOf, staysInside } from './webPages';
import type { WebViewProps } from './webView.types';

export type { WebViewHandle, WebViewProps } from './webView.types';

/** iPhones also open the app by its identifier, and Google's sign-in returns by a scheme of its own. */
const OWN_SCHEMES = [APP_SCHEME, applicationId, process.env.EXPO_PUBLIC_GOOGLE_URL_SCHEME];

/** A web page inside the app. */
export function WebView({
  ref,
  page,
  source,
  scriptBeforeLoad,
  scriptAfterLoad,
  onMessage,
  onLoadStart,
  onLoadEnd,
  onError,
  onRestart,
  scrollEnabled = true,
  allowsSwipes = false,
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
  const { viewKey, lose } = usePageRestart(onRestart);

  const { sandbox, hasMedia = false, hasMixedContent, hears } = rulesOf(page);
  const address = 'uri' in source ? source.uri : '';

  function follow(url: string): boolean {
    if (staysInside(page, url)) return true;
    const link = outsideLink(page, url, OWN_SCHEMES);
    if (link) void openOutside(link).catch(() => {});
    return false;
  }

  return (
    <View className={className} style={[styles.frame, style]}>
      <NativeWebView
        key={viewKey}
        ref={view}
        source={source}
        javaScriptEnabled={sandbox.includes('allow-scripts')}
        // Android may run the first one too early, in the page before.
        injectedJavaScriptBeforeContentLoaded={phoneScriptFor(page, scriptBeforeLoad)}
        injectedJavaScript={phoneScriptFor(page, scriptAfterLoad)}
        onMessage={
          hears &&
          (({ nativeEvent: { data, url } }) => {
            if (isHeard(page, data, url, address)) onMessage?.(data);
          })
        }
        onLoadStart={({ nativeEvent }) => {
          // Android tells of an error page and of a page's own steps in its history as well.
          if (Platform.OS !== 'android' || nativeEvent.loading) onLoadStart?.(nativeEvent);
        }}
        onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent)}
        onError={({ nativeEvent }) => onError?.(nativeEvent)}
        onHttpError={({ nativeEvent }) => onError?.(nativeEvent)}
        onContentProcessDidTerminate={lose}
        onRenderProcessGone={lose}
        scrollEnabled={scrollEnabled}
        nestedScrollEnabled
        bounces={false}
        // The word "normal" as a number, which iPhones need: Android ends the app when it gets a word.
        decelerationRate={0.998}
        // The view would put back the status bar as it was when the page opened.
        autoManageStatusBarEnabled={false}
        allowsBackForwardNavigationGestures={allowsSwipes}
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        // On Android this decides on camera and microphone too, as patched.
        mediaPlaybackRequiresUserAction={!hasMedia}
        mediaCapturePermissionGrantType={hasMedia ? 'grant' : 'deny'}
        mixedContentMode={hasMixedContent ? 'compatibility' : 'never'}
        scalesPageToFit={'uri' in source}
        setSupportMultipleWindows={false}
        androidLayerType="hardware"
        allowFileAccess={address.startsWith('file:')}
        style={styles.page}
        {...phoneProps}
        // Else the view would open every other scheme by itself.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={(request) =>
          (phoneProps?.onShouldStartLoadWithRequest?.(request) ?? true) &&
          // On iPhones a swipe back would send a form once more, such as a payment.
          request.navigationType !== 'formresubmit' &&
          // A new window of a frame would come empty in the place of the page. Android asks of no frames.
          !(address && request.isTopFrame !== false && request.url === 'about:blank') &&
          follow(request.url)
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  page: { backgroundColor: 'transparent' },
});
