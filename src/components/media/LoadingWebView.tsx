import { useState } from 'react';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { WebView, type WebViewProps } from '@/platform/WebView';

interface LoadingWebViewProps extends WebViewProps {
  /** Stands under the spinner. */
  loadingText?: string;
}

/** A web page behind a spinner until it has loaded or failed. */
export function LoadingWebView({
  source,
  loadingText,
  onLoadEnd,
  className,
  style,
  ...rest
}: LoadingWebViewProps) {
  const page = 'uri' in source ? source.uri : source.html;
  const [loaded, setLoaded] = useState<string>();
  return (
    // White, as pages without a background expect it in dark mode too.
    <View className={cn('bg-white', className)} style={[{ flex: 1 }, style]}>
      <WebView
        source={source}
        onLoadEnd={(event) => {
          setLoaded(page);
          onLoadEnd?.(event);
        }}
        {...rest}
      />
      {loaded !== page && (
        <View className="absolute inset-0 items-center justify-center gap-3 bg-background-0">
          <Spinner size={36} />
          {!!loadingText && <Text className="text-sm text-text-500">{loadingText}</Text>}
        </View>
      )}
    </View>
  );
}
