import type { ReactNode } from 'react';
import { View } from 'react-native';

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
  /** The button that sends the form; it stays in view. */
  footer?: ReactNode;
  /** Classes of the content. */
  className?: string;
  children?: ReactNode;
}

/** A screen with a form, whose focused field stays above the keyboard. */
export const FormPage = ({
  title,
  onBackPress,
  banner,
  footer,
  className,
  children,
}: FormPageProps) => (
  <Page
    title={title}
    onBackPress={onBackPress}
    isScrollView={false}
    contentPadX={false}
    contentPadTop={false}
  >
    {banner}
    <KeyboardWrapper>
      <View className={cn('gap-3 px-3 py-4', className)}>{children}</View>
    </KeyboardWrapper>
    {footer && <Footer>{footer}</Footer>}
  </Page>
);
