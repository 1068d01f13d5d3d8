import type { ReactNode } from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets, type Edge } from 'react-native-safe-area-context';

import { cn } from '@/components/ui/cn';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { PageBottomContext } from './Footer';
import { NavHeader, type NavHeaderProps } from './NavHeader';

interface PageProps extends Omit<NavHeaderProps, 'className'> {
  useNavHeader?: boolean;
  /** Going back leads to the main tabs and forgets the way here. */
  goHomeBack?: boolean;
  isScrollView?: boolean;
  bounces?: boolean;
  useSafeAreaView?: boolean;
  /** The screen's edges whose system areas stay clear. */
  safeAreaEdges?: readonly Edge[];
  pageClassName?: string;
  style?: StyleProp<ViewStyle>;
  /** Classes of the content; they win over its paddings. */
  className?: string;
  contentPadX?: boolean;
  contentPadTop?: boolean;
  children?: ReactNode;
}

/** The frame of a screen: header and body. */
export function Page({
  title = '页面名称',
  onBackPress,
  useNavHeader = true,
  goHomeBack = false,
  isScrollView = true,
  bounces = true,
  useSafeAreaView = true,
  safeAreaEdges = ['top'],
  pageClassName,
  style,
  className,
  contentPadX = true,
  contentPadTop = true,
  children,
  ...header
}: PageProps) {
  const { goBack, resetAndNavigate } = useAppNavigation();
  const insets = useSafeAreaInsets();
  const clear = (edge: Edge) =>
    useSafeAreaView && safeAreaEdges.includes(edge) ? insets[edge] : 0;
  // The end of the content can be scrolled out of the system's bottom area.
  const contentBottom = useSafeAreaView ? insets.bottom - clear('bottom') : 0;

  const content = (
    <View
      className={cn(
        'bg-background-50',
        isScrollView ? 'grow' : 'flex-1',
        contentPadX && 'px-3',
        contentPadTop && 'pt-4',
        className,
      )}
    >
      {children}
    </View>
  );

  return (
    <View
      className={cn('flex-1 bg-background-0', pageClassName)}
      style={[
        {
          paddingTop: clear('top'),
          paddingBottom: clear('bottom'),
          paddingLeft: clear('left'),
          paddingRight: clear('right'),
        },
        style,
      ]}
    >
      {useNavHeader && (
        <NavHeader
          title={title}
          onBackPress={goHomeBack ? () => resetAndNavigate('homeTabs') : (onBackPress ?? goBack)}
          {...header}
        />
      )}
      {isScrollView ? (
        <ScrollView
          className="flex-1 bg-background-50"
          contentContainerClassName="grow"
          contentContainerStyle={{ paddingBottom: contentBottom }}
          showsVerticalScrollIndicator={false}
          bounces={bounces}
          keyboardShouldPersistTaps="handled"
        >
          <PageBottomContext value={contentBottom}>{content}</PageBottomContext>
        </ScrollView>
      ) : (
        content
      )}
    </View>
  );
}
