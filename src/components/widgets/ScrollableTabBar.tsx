import type { ReactNode } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Divider } from '@/components/ui/Divider';

import { StripTab, type StripTabProps, type TabWidth } from './StripTab';
import { useTabCentring } from './useTabCentring';

export interface TabItem extends Pick<StripTabProps, 'title' | 'count' | 'glyph'> {
  key: string;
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
  /** Badges with the counts of the tabs, from `leastCount` up. */
  isShowCount?: boolean;
  leastCount?: 0 | 1;
  tabWidth?: TabWidth;
  /** Stands beside the strip and does not scroll. */
  rightSlot?: ReactNode;
  /** False lets the strip be as wide as its tabs. */
  isFlex?: boolean;
  /** Classes of the strip. */
  navStyles?: string;
  className?: string;
  tabTextStyles?: string;
  activeTitleClass?: string;
  activeTabBgClass?: string;
  /** Classes of the active tab's badge. */
  activeTextClass?: string;
  activeTextColor?: string;
  /** Accepted for their callers; they change nothing. */
  tabItemPadding?: unknown;
  isTextCenter?: boolean;
}

/** A strip of tabs that scrolls sideways and keeps the active one in sight. */
export function ScrollableTabBar({
  tabs,
  activeTab,
  onTabChange,
  isShowBottomLine = true,
  activeBottomLineColor = 'bg-typography-800',
  isShowDivider = true,
  isShowComponent = true,
  isShowCount = false,
  leastCount = 1,
  tabWidth = 'roomy',
  rightSlot,
  isFlex = true,
  navStyles,
  className,
  tabTextStyles,
  activeTitleClass,
  activeTabBgClass,
  activeTextClass,
  activeTextColor = 'text-typography-800',
}: ScrollableTabBarProps) {
  const { centre, stripProps, measureTab } = useTabCentring(
    tabs.map(({ key }) => key),
    activeTab,
  );

  const press = (index: number) => {
    // It would cover what the tab brings.
    Keyboard.dismiss();
    onTabChange(index);
    centre(index);
  };

  return (
    <View className={className}>
      <View className="flex-row items-center">
        <View className={cn(isFlex && 'flex-1 overflow-hidden', navStyles)}>
          <ScrollView
            horizontal
            role="tablist"
            keyboardShouldPersistTaps="handled"
            showsHorizontalScrollIndicator={false}
            contentContainerClassName={cn('grow items-center', tabWidth !== 'snug' && 'px-1.5')}
            {...stripProps}
          >
            {tabs.map(({ key, title, glyph, count = -1 }, index) => {
              const isActive = index === activeTab;
              return (
                <StripTab
                  key={key}
                  title={title}
                  count={isShowCount && count >= leastCount ? count : undefined}
                  glyph={glyph}
                  isActive={isActive}
                  width={tabWidth}
                  titleClass={tabTextStyles}
                  activeTitleClass={activeTitleClass}
                  pillClass={activeTabBgClass}
                  badgeClass={cn(activeTextClass, activeTextColor)}
                  lineClass={isShowBottomLine ? activeBottomLineColor : undefined}
                  onPress={() => press(index)}
                  onLayout={(event) => measureTab(key, event)}
                />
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
