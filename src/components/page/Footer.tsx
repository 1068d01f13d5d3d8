import { createContext, use, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { cn } from '@/components/ui/cn';

/** The room that a scrolling page leaves below its content. A footer at the end stands in it. */
export const PageBottomContext = createContext(0);

interface FooterProps {
  className?: string;
  children?: ReactNode;
}

/** Between the buttons of a footer and what ends below them, be it the window or the keyboard. */
export const FOOTER_GAP = 10;

/** How far the buttons of a footer stand above the window's lower edge. */
export const useFooterRoom = (): number => useSafeAreaInsets().bottom || FOOTER_GAP;

/** Holds the main buttons of a page or sheet, above the system's gesture area. */
export function Footer({ className, children }: FooterProps) {
  const paddingBottom = useFooterRoom();
  const pageBottom = use(PageBottomContext);
  return (
    <View
      className={cn('bg-background-0 px-3 pt-3', className)}
      style={{ paddingBottom, marginBottom: -pageBottom }}
    >
      {children}
    </View>
  );
}
