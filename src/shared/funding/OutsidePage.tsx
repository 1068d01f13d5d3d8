import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { WebSite } from '@/components/media/WebSite';
import { Icon } from '@/components/theme/Icon';
import { Overlay } from '@/components/ui/Overlay';
import type { WebViewProps } from '@/platform/WebView';

interface OutsidePageProps extends Omit<WebViewProps, 'source' | 'className' | 'style'> {
  isOpen: boolean;
  /** Without an address the sheet is empty. */
  url: string;
  /** What screen readers call it. */
  label: string;
  /** Called for the close button and the back key. */
  onClose: () => void;
}

/**
 * Somebody else's page over the whole app, such as a payment provider's. Browsers don't tell when it
 * has failed: the close button is always the way out.
 */
export function OutsidePage({ isOpen, url, label, onClose, ...view }: OutsidePageProps) {
  const { t } = useTranslation();
  const { top, left, right } = useSafeAreaInsets();
  return (
    <Overlay isOpen={isOpen} label={label} onRequestClose={onClose}>
      <View
        // A double click on what opened it would mark the whole page in a browser.
        className="flex-1 select-none bg-background-0"
        style={{ paddingTop: top, paddingLeft: left, paddingRight: right }}
      >
        <View className="h-11 flex-row items-center justify-end px-1">
          <Pressable
            role="button"
            aria-label={t('close')}
            onPress={onClose}
            className="size-11 items-center justify-center active:opacity-70"
          >
            <Icon name="cha" size={20} className="text-text-900" />
          </Pressable>
        </View>
        {!!url && <WebSite source={{ uri: url }} allowsSwipes {...view} />}
      </View>
    </Overlay>
  );
}
