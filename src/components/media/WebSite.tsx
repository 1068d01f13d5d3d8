import type { ComponentProps } from 'react';
import { Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardRoom } from '@/components/ui/KeyboardRoom';

import { LoadingWebView } from './LoadingWebView';

type WebSiteProps = Omit<ComponentProps<typeof LoadingWebView>, 'coversOnce' | 'timeLimit'>;

/** A web site that fills the window down to its lower edge, behind a spinner until its first page is there. */
export function WebSite(props: WebSiteProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-background-0" style={{ paddingBottom: bottom }}>
      <LoadingWebView {...props} coversOnce />
      {/* iPhones make this room within the page. So does new Android, as far as the keyboard covers the page. */}
      {Platform.OS === 'android' && <KeyboardRoom />}
    </View>
  );
}
