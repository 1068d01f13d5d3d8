import { useEffect, useState } from 'react';
import { Platform, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { WebView, type WebViewProps } from '@/platform/WebView';

/** From here on a page can be read. */
const NEARLY_LOADED = 0.9;

interface LoadingWebViewProps extends WebViewProps {
  /** Stands under the spinner. */
  loadingText?: string;
  /** Milliseconds after which the page is shown as far as it has come; some never finish loading. */
  timeLimit?: number;
  /**
   * Leaves the pages uncovered that the first one leads to. iPhones always do: they tell of a step within
   * a page as of a load, and never of its end.
   */
  coversOnce?: boolean;
}

/** A web page behind a spinner until it has loaded or failed, and so with each one that it leads to. */
export function LoadingWebView({
  source,
  loadingText,
  timeLimit,
  coversOnce: isCoveredOnce,
  onLoadStart,
  onLoadEnd,
  onRestart,
  phoneProps,
  className,
  style,
  ...rest
}: LoadingWebViewProps) {
  const coversOnce = isCoveredOnce ?? Platform.OS === 'ios';
  const content = 'uri' in source ? source.uri : source.html;
  const [loaded, setLoaded] = useState<string>();
  useEffect(() => {
    if (timeLimit === undefined) return;
    const timer = setTimeout(() => setLoaded(content), timeLimit);
    return () => clearTimeout(timer);
  }, [content, timeLimit]);

  const cover = () => {
    // Past its time limit nothing would uncover the page.
    if (timeLimit === undefined) setLoaded(undefined);
  };

  return (
    // White, as pages without a background expect it in dark mode too.
    <View className={cn('bg-white', className)} style={[{ flex: 1 }, style]}>
      <WebView
        source={source}
        onLoadStart={(event) => {
          if (!coversOnce) cover();
          onLoadStart?.(event);
        }}
        onLoadEnd={(event) => {
          setLoaded(content);
          onLoadEnd?.(event);
        }}
        onRestart={() => {
          cover();
          onRestart?.();
        }}
        phoneProps={{
          ...phoneProps,
          onLoadProgress(event) {
            if (event.nativeEvent.progress >= NEARLY_LOADED) setLoaded(content);
            phoneProps?.onLoadProgress?.(event);
          },
        }}
        {...rest}
      />
      {loaded !== content && (
        <View className="absolute inset-0 items-center justify-center gap-3 bg-background-0">
          <Spinner size={36} />
          {!!loadingText && <Text className="text-sm text-text-500">{loadingText}</Text>}
        </View>
      )}
    </View>
  );
}
