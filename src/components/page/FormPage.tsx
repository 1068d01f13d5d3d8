import type { ReactNode } from 'react';
import { View } from 'react-native';

import { cn } from '@/components/ui/cn';

import { Footer } from './Footer';
import { KeyboardWrapper } from './KeyboardWrapper';
import { Page } from './Page';

interface FormPageProps {
  title: string;
  /** Stands above the form and does not scroll. */
  banner?: ReactNode;
  /** The button that sends the form; it stays in view. */
  footer?: ReactNode;
  /** Classes of the content. */
  className?: string;
  children?: ReactNode;
}

/** A screen with a form, whose focused field stays above the keyboard. */
export const FormPage = ({ title, banner, footer, className, children }: FormPageProps) => (
  <Page title={title} isScrollView={false} contentPadX={false} contentPadTop={false}>
    {banner}
    <KeyboardWrapper>
      <View className={cn('gap-3 px-3 py-4', className)}>{children}</View>
    </KeyboardWrapper>
    {footer && <Footer>{footer}</Footer>}
  </Page>
);
