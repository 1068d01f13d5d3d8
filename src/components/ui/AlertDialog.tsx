import { useLayoutEffect, type ReactNode } from 'react';
import { Keyboard, Platform, ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';

import { cn } from './cn';
import { KeyboardRoom } from './KeyboardRoom';
import { Backdrop, Overlay } from './Overlay';

interface AlertDialogProps {
  isOpen: boolean;
  /** What screen readers call the dialog. */
  label: string;
  /** Called for the back key. Without it only the dialog's own buttons close it. */
  onClose?: () => void;
  children: ReactNode;
}

interface PartProps {
  className?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A centred modal dialog: a backdrop, then the content with its header, body and footer. */
export function AlertDialog({ isOpen, label, onClose, children }: AlertDialogProps) {
  // The keyboard belongs to what the dialog covers. Browsers give the focus back when it has closed.
  useLayoutEffect(() => {
    if (isOpen && Platform.OS !== 'web') Keyboard.dismiss();
  }, [isOpen]);
  return (
    <Overlay isOpen={isOpen} label={label} onRequestClose={onClose}>
      <View className="flex-1 items-center justify-center">{children}</View>
      <KeyboardRoom />
    </Overlay>
  );
}

export const AlertDialogBackdrop = Backdrop;

export function AlertDialogContent({ className, ...rest }: PartProps) {
  return (
    <View
      className={cn(
        'max-h-[85%] w-[90%] max-w-[400px] rounded-2xl border border-border-50 bg-background-0 p-5',
        className,
      )}
      {...rest}
    />
  );
}

export function AlertDialogHeader({ className, ...rest }: PartProps) {
  return <View className={cn('items-center pb-3', className)} {...rest} />;
}

/** Scrolls when the dialog would outgrow the window. */
export function AlertDialogBody({ className, ...rest }: PartProps) {
  return (
    <ScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      className={cn('shrink grow-0', className)}
      {...rest}
    />
  );
}

export function AlertDialogFooter({ className, ...rest }: PartProps) {
  return <View className={cn('flex-row gap-3 pt-5', className)} {...rest} />;
}
