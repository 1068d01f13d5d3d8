import type { ReactNode } from 'react';
import { Pressable, ScrollView, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Divider } from '@/components/ui/Divider';

import { TabBadge } from './TabBadge';
import { TabLabel } from './TabLabel';
import { useTabCentring } from './useTabCentring';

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
  const { strip, measureStrip, measureTab, centre } = useTabCentring();

  const press = (index: number) => {
    onTabChange(index);
    centre(
      tabs.map(({ key }) => key),
      index,
    );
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
            onLayout={measureStrip}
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
                  onLayout={(event) => measureTab(key, event)}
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
                          <TabBadge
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
