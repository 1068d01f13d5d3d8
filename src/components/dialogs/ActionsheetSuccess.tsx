import {
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { useTranslation } from 'react-i18next';
import { Text, type StyleProp, type TextStyle } from 'react-native';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import {
  AlertDialog,
  AlertDialogBackdrop,
  AlertDialogBody,
  AlertDialogContent,
  AlertDialogFooter,
  AlertDialogHeader,
} from '@/components/ui/AlertDialog';
import { cn } from '@/components/ui/cn';
import { getCurrentRouteName } from '@/core/navigation/navigationRef';

import { DialogButton } from './DialogButton';

export interface AlertDialogRef<Payload = unknown> {
  /** Gives false when the dialog refuses to open. The payload goes to `onConfirm`, the reason to `onCancel`. */
  open: (payload?: Payload | null, cancelReason?: string) => boolean;
  close: () => void;
}

interface ActionsheetSuccessProps<Payload> {
  ref?: Ref<AlertDialogRef<Payload>>;
  /** The open state where the owner holds it; without it the reference opens the dialog. */
  isOpen?: boolean;
  title?: string;
  /** The body; it scrolls when it is tall. */
  label?: ReactNode;
  /** Drawn under the body, out of its scrolling. */
  children?: ReactNode;
  isShowCancelButton?: boolean;
  leftButtonText?: string;
  rightButtonText?: string;
  onCancel?: (reason: string) => void;
  onConfirm?: (payload: Payload | null | undefined) => void;
  leftButtonCloseOnPress?: boolean;
  rightButtonCloseOnPress?: boolean;
  rightButtonLoading?: boolean;
  leftButtonClassName?: string;
  rightButtonClassName?: string;
  leftButtonTextStyle?: StyleProp<TextStyle>;
  rightButtonTextStyle?: StyleProp<TextStyle>;
  /** One above the other. */
  stackButtons?: boolean;
  /** Lets the buttons grow with texts of several lines. */
  wrapButtonText?: boolean;
  topOffset?: number;
  /** Refuses to open while the login screen is in front. */
  blockOnLogin?: boolean;
  /** Called before a change of the open state is drawn, and once when the dialog is placed. */
  onVisibilityChange?: (isOpen: boolean) => void;
}

/** The app's centred dialog with one or two buttons. Only they close it, not the back key. */
export function ActionsheetSuccess<Payload = unknown>({
  ref,
  isOpen: isOpenByOwner,
  title,
  label,
  children,
  isShowCancelButton = true,
  leftButtonText,
  rightButtonText,
  onCancel,
  onConfirm,
  leftButtonCloseOnPress = true,
  rightButtonCloseOnPress = true,
  rightButtonLoading = false,
  leftButtonClassName,
  rightButtonClassName,
  leftButtonTextStyle,
  rightButtonTextStyle,
  stackButtons = false,
  wrapButtonText = false,
  topOffset = 30,
  blockOnLogin = true,
  onVisibilityChange,
}: ActionsheetSuccessProps<Payload>) {
  const { t } = useTranslation();
  // A screen that another has covered must not ask anything there.
  const isInFront = useScreenFocus();
  const [isOpenByRef, setIsOpen] = useState(false);
  const isOpen = isOpenByOwner ?? isOpenByRef;
  const [opening, setOpening] = useState<{ payload?: Payload | null; cancelReason: string }>({
    cancelReason: 'close',
  });
  const close = () => setIsOpen(false);

  useImperativeHandle(
    ref,
    () => ({
      open(payload, cancelReason = 'close') {
        if (blockOnLogin && getCurrentRouteName() === 'login') return false;
        setOpening({ payload, cancelReason });
        setIsOpen(true);
        return true;
      },
      close: () => setIsOpen(false),
    }),
    [blockOnLogin],
  );

  const tellVisibility = useEffectEvent((isOpen: boolean) => onVisibilityChange?.(isOpen));
  useLayoutEffect(() => tellVisibility(isOpen), [isOpen]);

  const layout = { isStacked: stackButtons, isWrapped: wrapButtonText };
  return (
    <AlertDialog
      isOpen={isOpen && isInFront}
      label={title || (typeof label === 'string' && label) || t('noticeTitle')}
    >
      <AlertDialogBackdrop />
      <AlertDialogContent style={{ marginTop: topOffset }}>
        {title ? (
          <AlertDialogHeader>
            <Text role="heading" className="text-center text-xl font-medium text-text-900">
              {title}
            </Text>
          </AlertDialogHeader>
        ) : null}
        <AlertDialogBody style={{ maxHeight: 500 }}>
          {typeof label === 'string' ? (
            <Text className="text-center text-sm text-text-900">{label}</Text>
          ) : (
            label
          )}
        </AlertDialogBody>
        {children}
        <AlertDialogFooter className={cn(stackButtons && 'flex-col')}>
          {isShowCancelButton && (
            <DialogButton
              {...layout}
              isSecondary
              text={leftButtonText ?? t('cancel')}
              className={leftButtonClassName}
              textStyle={leftButtonTextStyle}
              onPress={() => {
                onCancel?.(opening.cancelReason);
                if (leftButtonCloseOnPress) close();
              }}
            />
          )}
          <DialogButton
            {...layout}
            text={rightButtonText ?? t('confirm')}
            isLoading={rightButtonLoading}
            className={rightButtonClassName}
            textStyle={rightButtonTextStyle}
            onPress={() => {
              onConfirm?.(opening.payload);
              if (rightButtonCloseOnPress) close();
            }}
          />
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  );
}
