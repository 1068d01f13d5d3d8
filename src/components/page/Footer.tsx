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

/** Holds the main buttons of a page or sheet, above the system's gesture area. */
export function Footer({ className, children }: FooterProps) {
  const { bottom } = useSafeAreaInsets();
  const pageBottom = use(PageBottomContext);
  return (
    <View
      className={cn('bg-background-0 px-3 pt-3', className)}
      style={{ paddingBottom: bottom || 10, marginBottom: -pageBottom }}
    >
      {children}
    </View>
  );
}
