/*
 * Arranges a picture, a heading and free content in the middle of a CustomActionsheet that takes
 * 80 percent of the window's height. It holds no state: the back arrow and a dismissal both call
 * onClose, and the owner has to answer by setting isOpen to false.
 */
import type { ReactNode } from 'react';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';

import { BackButton } from '@/components/page/BackButton';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';

interface SimpleActionsheetProps {
  isOpen: boolean;
  /** Called when the user leaves the sheet. */
  onClose: () => void;
  hasBackArrow?: boolean;
  picture: ImageSourcePropType;
  title: string;
  /** Stands under the title. */
  children?: ReactNode;
  /**
   * Lies outside the scrolling part, so it keeps its place however long the children are.
   */
  footerComponent?: ReactNode;
}

/** A tall sheet about one event, with a picture and a title. */
export function SimpleActionsheet({
  isOpen,
  onClose,
  hasBackArrow = false,
  picture,
  title,
  children,
  footerComponent,
}: SimpleActionsheetProps) {
  // The title goes to CustomActionsheet although showHeader is false, because a text title also
  // becomes the label for screen readers. The drag indicator stays, as showHeader removes only the
  // headings.
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={title}
      showHeader={false}
      snapPoints={[80]}
    >
      {hasBackArrow && (
        <View className="-ms-1">
          <BackButton onPress={onClose} />
        </View>
      )}
      <SheetScrollView contentContainerClassName="grow items-center justify-center gap-6 py-6">
        <Image source={picture} className="size-20" />
        <Text role="heading" className="text-center text-xl font-semibold text-text-900">
          {title}
        </Text>
        {children}
      </SheetScrollView>
      {footerComponent && <View className="gap-3 py-3">{footerComponent}</View>}
    </CustomActionsheet>
  );
}
