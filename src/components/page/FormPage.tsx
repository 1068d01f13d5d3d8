import { useEffect, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { cn } from '@/components/ui/cn';

import { Footer } from './Footer';
import { KeyboardWrapper } from './KeyboardWrapper';
import { Page } from './Page';

interface FormPageProps {
  title: string;
  /** Goes back one screen without it. */
  onBackPress?: () => void;
  /** Stands above the form and does not scroll. */
  banner?: ReactNode;
  /** The button that sends the form; it stays in view, also while somebody types. */
  footer?: ReactNode;
  /** What stands in the form is on its way, and not to change: whoever corrects it now corrects nothing. */
  isSending?: boolean;
  /** Classes of the content. */
  className?: string;
  children?: ReactNode;
}

/** A screen with a form, whose focused field stays above the keyboard. */
export function FormPage({
  title,
  onBackPress,
  banner,
  footer,
  isSending = false,
  className,
  children,
}: FormPageProps) {
  useEffect(() => {
    if (isSending) Keyboard.dismiss();
  }, [isSending]);
  return (
    <Page
      title={title}
      onBackPress={onBackPress}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      {banner}
      <KeyboardWrapper footer={footer && <Footer>{footer}</Footer>}>
        <View
          pointerEvents={isSending ? 'none' : 'auto'}
          className={cn('gap-3 px-3 py-4', isSending && 'opacity-60', className)}
        >
          {children}
        </View>
      </KeyboardWrapper>
    </Page>
  );
}
