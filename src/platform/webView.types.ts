import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { WebViewProps as NativeWebViewProps } from 'react-native-webview';

import type { WebPage } from './webPages';

export interface WebViewHandle {
  /** Runs a script in the page. In a browser only in pages given as text or of the app's own server. */
  runScript: (script: string) => void;
  /** Posts a message to the page's window, which gets it only while the page is of that origin. */
  postMessage: (message: unknown, targetOrigin: string) => void;
}

/** What a phone knows of a page at that moment. Browsers tell nothing. */
export interface PageEvent {
  url?: string;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  /** What the page is for, which decides what it may do. */
  page: WebPage;
  /** An address, or a page as text. */
  source: { uri: string } | { html: string };
  /** What screen readers call the page in a browser; else the host that it comes from. */
  label?: string;
  /** Scripts that run in the page before its own and after it has loaded. */
  scriptBeforeLoad?: string;
  scriptAfterLoad?: string;
  /**
   * Hears what the page may say. It sends that with `ReactNativeWebView.postMessage`, and in a browser
   * also to the window around it.
   */
  onMessage?: (text: string) => void;
  onLoadStart?: (event?: PageEvent) => void;
  /** Called after a failure too. */
  onLoadEnd?: (event?: PageEvent) => void;
  /** `statusCode` is there when the server answered. Browsers do not tell of failures. */
  onError?: (failure: { url: string; description: string; statusCode?: number }) => void;
  /** Called when the phone had ended the page and it begins anew, at its first address. */
  onRestart?: () => void;
  scrollEnabled?: boolean;
  /** Swipes from the sides go back and forward between the pages visited. */
  allowsSwipes?: boolean;
  /** What only phones can set or report. */
  phoneProps?: Pick<
    NativeWebViewProps,
    | 'userAgent'
    | 'contentMode'
    | 'incognito'
    | 'nestedScrollEnabled'
    | 'showsHorizontalScrollIndicator'
    | 'showsVerticalScrollIndicator'
    | 'overScrollMode'
    | 'onLoadProgress'
    | 'onNavigationStateChange'
    | 'onShouldStartLoadWithRequest'
  >;
  className?: string;
  style?: StyleProp<ViewStyle>;
}
