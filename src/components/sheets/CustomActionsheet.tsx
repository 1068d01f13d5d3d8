import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { cn } from '@/components/ui/cn';

import { SheetCore } from './SheetCore';
import { SheetHeader, type SheetHeaderProps } from './SheetHeader';

/** Below the content on phones whose system takes no room there. */
const LEAST_BOTTOM_GAP = 12;

export interface CustomActionsheetRef {
  open: () => void;
  close: () => void;
  toggle: () => void;
}

export interface CustomActionsheetProps extends SheetHeaderProps {
  ref?: Ref<CustomActionsheetRef>;
  /** The open state where the owner holds it; without it the reference opens the sheet. */
  isOpen?: boolean;
  /** Called when the user dismisses the sheet, not when its owner closes it. */
  onClose?: () => void;
  /** What screen readers call a sheet whose title is an element. */
  label?: string;
  /** False leaves out the headings. */
  showHeader?: boolean;
  /** The height in percent of the window's; without it the sheet is as high as its content. */
  snapPoints?: readonly number[];
  /** False leaves it to the content to keep clear of the system's bottom area. */
  useBottomSafeArea?: boolean;
  useKeyboardAvoidingView?: boolean;
  keyboardVerticalOffset?: number;
  /** False lets the content reach the sheet's sides. */
  isShowContentPadding?: boolean;
  contentClassName?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The app's standard bottom sheet. */
export function CustomActionsheet({
  ref,
  isOpen: isOpenByOwner,
  onClose,
  label,
  showHeader = true,
  showDragIndicator,
  snapPoints,
  useBottomSafeArea = true,
  useKeyboardAvoidingView,
  keyboardVerticalOffset,
  isShowContentPadding = true,
  contentClassName,
  style,
  children,
  ...headings
}: CustomActionsheetProps) {
  const [isOpenByRef, setIsOpenByRef] = useState(false);
  const { bottom } = useSafeAreaInsets();
  useImperativeHandle(
    ref,
    () => ({
      open: () => setIsOpenByRef(true),
      close: () => setIsOpenByRef(false),
      toggle: () => setIsOpenByRef((isOpen) => !isOpen),
    }),
    [],
  );

  const percent = snapPoints?.[0];
  return (
    <SheetCore
      isOpen={isOpenByOwner ?? isOpenByRef}
      onDismiss={() => {
        setIsOpenByRef(false);
        onClose?.();
      }}
      label={typeof headings.title === 'string' ? headings.title : label}
      percent={percent}
      avoidsKeyboard={useKeyboardAvoidingView}
      keyboardOffset={keyboardVerticalOffset}
      className={contentClassName}
      style={style}
      header={
        <SheetHeader
          showDragIndicator={showDragIndicator}
          {...(showHeader ? headings : undefined)}
        />
      }
    >
      <View
        className={cn('shrink', percent !== undefined && 'flex-1', isShowContentPadding && 'px-4')}
        style={useBottomSafeArea && { paddingBottom: Math.max(bottom, LEAST_BOTTOM_GAP) }}
      >
        {children}
      </View>
    </SheetCore>
  );
}
