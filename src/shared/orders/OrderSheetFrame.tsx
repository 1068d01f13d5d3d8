import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Footer } from '@/components/page/Footer';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { keepsFocus } from '@/platform/keptFocus';

interface OrderSheetFrameProps {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  /** The button at the foot, of which one press a second counts. */
  button?: { text: string; onPress: () => void; isBusy?: boolean; isDisabled?: boolean };
  children: ReactNode;
}

/** A sheet about orders. Its panels keep their own distance from the sides. */
export function OrderSheetFrame({
  isOpen,
  onClose,
  title,
  button,
  children,
}: OrderSheetFrameProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={title}
      useBottomSafeArea={false}
      isShowContentPadding={false}
    >
      <SheetScrollView contentContainerStyle={{ paddingBottom: button ? 4 : Math.max(bottom, 16) }}>
        {children}
      </SheetScrollView>
      {button && (
        <Footer>
          <View {...keepsFocus}>
            <DebounceButton
              text={button.text}
              debounceDelay={1000}
              loading={button.isBusy}
              disabled={button.isDisabled}
              onPress={button.onPress}
            />
          </View>
        </Footer>
      )}
    </CustomActionsheet>
  );
}
