import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

/** The phone may take the view away before it passes the command on, and drops it then. */
const TIME_TO_ARRIVE = 1000;

/**
 * Removes what web sites have stored in the app, such as a login. Phones do that from within a web page
 * alone, so a blank one opens behind everything.
 */
export function SiteDataRemoval({ onEnd }: { onEnd: () => void }) {
  const view = useRef<WebView>(null);
  return (
    <View aria-hidden style={styles.dot}>
      <WebView
        ref={view}
        source={{ html: ' ' }}
        onLoadEnd={() => {
          // As patched, this takes more than the cache.
          view.current?.clearCache(true);
          setTimeout(onEnd, TIME_TO_ARRIVE);
        }}
        // The phone has ended the page: the next sign-out opens another.
        onRenderProcessGone={onEnd}
        onContentProcessDidTerminate={onEnd}
        // The view would put back the status bar as it was when the page opened.
        autoManageStatusBarEnabled={false}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Android phones have ended apps for a web view without any size.
  dot: { position: 'absolute', width: 1, height: 1 },
});
