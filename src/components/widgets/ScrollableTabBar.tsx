import { useRef, type ReactNode } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import type { ClassNameValue } from 'tailwind-merge';

import { cn } from '@/components/ui/cn';
import { Divider } from '@/components/ui/Divider';

import { TabLabel } from './TabLabel';

export interface TabItem {
  key: string;
  title: string;
  /** A badge beside the title, above 0. */
  count?: number;
  /** Shown under the bar while the tab is active. */
  component?: ReactNode;
}

interface ScrollableTabBarProps {
  tabs: readonly TabItem[];
  activeTab: number;
  onTabChange: (index: number) => void;
  isShowBottomLine?: boolean;
  activeBottomLineColor?: string;
  isShowDivider?: boolean;
  isShowComponent?: boolean;
  isShowCount?: boolean;
  /** Stands beside the strip and does not scroll. */
  rightSlot?: ReactNode;
  /** False lets the strip be as wide as its tabs. */
  isFlex?: boolean;
  /** Classes of the strip. */
  navStyles?: string;
  className?: string;
  tabTextStyles?: string;
  activeTabBgClass?: string;
  /** Classes of the active tab's badge. */
  activeTextClass?: string;
  activeTextColor?: string;
  /** Accepted for their callers; they change nothing. */
  tabItemPadding?: unknown;
  isTextCenter?: boolean;
}

interface BadgeProps {
  count: number;
  isActive: boolean;
  className: ClassNameValue;
}

function Badge({ count, isActive, className }: BadgeProps) {
  return (
    <View
      className={cn(
        'ms-1 h-3 min-w-3 items-center justify-center rounded-full px-0.5',
        isActive ? 'bg-background-950' : 'bg-background-200',
        className,
      )}
    >
      <Text
        allowFontScaling={false}
        className={cn('text-[8px] leading-[8px]', isActive ? 'text-text-0' : 'text-text-500')}
      >
        {count > 99 ? '99+' : count}
      </Text>
    </View>
  );
}

/** A strip of tabs that scrolls sideways. */
export function ScrollableTabBar({
  tabs,
  activeTab,
  onTabChange,
  isShowBottomLine = true,
  activeBottomLineColor = 'bg-typography-800',
  isShowDivider = true,
  isShowComponent = true,
  isShowCount = false,
  rightSlot,
  isFlex = true,
  navStyles,
  className,
  tabTextStyles,
  activeTabBgClass,
  activeTextClass,
  activeTextColor = 'text-typography-800',
}: ScrollableTabBarProps) {
  const strip = useRef<ScrollView>(null);
  const stripWidth = useRef(0);
  const tabWidths = useRef(new Map<string, number>());

  const press = (index: number) => {
    onTabChange(index);
    const widths = tabs.map(({ key }) => tabWidths.current.get(key) ?? 0);
    const before = widths.slice(0, index).reduce((sum, width) => sum + width, 0);
    const middle = before + (widths[index] ?? 0) / 2;
    strip.current?.scrollTo({ x: Math.max(0, middle - stripWidth.current / 2), animated: true });
  };

  return (
    <View className={className}>
      <View className="flex-row items-center">
        <View className={cn(isFlex && 'flex-1 overflow-hidden', navStyles)}>
          <ScrollView
            ref={strip}
            horizontal
            role="tablist"
            showsHorizontalScrollIndicator={false}
            onLayout={({ nativeEvent }) => (stripWidth.current = nativeEvent.layout.width)}
            contentContainerClassName="items-center gap-1 px-2"
          >
            {tabs.map(({ key, title, count = 0 }, index) => {
              const isActive = index === activeTab;
              const hasBadge = isShowCount && count > 0;
              return (
                <Pressable
                  key={key}
                  role="tab"
                  aria-label={hasBadge ? `${title} ${count}` : title}
                  aria-selected={isActive}
                  onPress={() => press(index)}
                  onLayout={({ nativeEvent }) =>
                    tabWidths.current.set(key, nativeEvent.layout.width)
                  }
                  className="h-11 shrink-0 items-center justify-center active:opacity-80"
                >
                  <View
                    className={cn(
                      'px-3',
                      isActive && activeTabBgClass && ['rounded-lg', activeTabBgClass],
                    )}
                  >
                    <TabLabel
                      title={title}
                      isActive={isActive}
                      className={tabTextStyles}
                      badge={
                        hasBadge && (
                          <Badge
                            count={count}
                            isActive={isActive}
                            className={isActive && [activeTextClass, activeTextColor]}
                          />
                        )
                      }
                    />
                  </View>
                  {isActive && isShowBottomLine && (
                    <View className={cn('absolute bottom-0 h-0.5 w-6', activeBottomLineColor)} />
                  )}
                </Pressable>
              );
            })}
          </ScrollView>
        </View>
        {rightSlot}
      </View>
      {isShowDivider && <Divider className="bg-border-200" />}
      {isShowComponent && tabs[activeTab]?.component}
    </View>
  );
}
