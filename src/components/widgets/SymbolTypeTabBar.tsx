import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Divider } from '@/components/ui/Divider';
import { Skeleton, SkeletonBlock } from '@/components/ui/Skeleton';

import { TabBadge } from './TabBadge';
import { useTabCentring } from './useTabCentring';

export interface SymbolTypeTab {
  id: number;
  title: string;
  count?: number;
  /** Shown under the strip while the tab is active. */
  component?: ReactNode;
}

interface SymbolTypeTabBarProps {
  tabs: readonly SymbolTypeTab[] | undefined;
  /** An index. The strip waits for the new one after a press. */
  activeTab: number;
  onTabChange: (index: number) => void;
  isShowBottomLine?: boolean;
  isShowDivider?: boolean;
  isShowComponent?: boolean;
  isShowCount?: boolean;
  rightSlot?: ReactNode;
  navStyles?: string;
  tabTextStyles?: string;
  tabItemPadding?: string;
  activeTextClass?: string;
  activeTextColor?: string;
  activeBottomLineColor?: string;
}

function Placeholders() {
  return (
    <Skeleton className="h-11 flex-row items-center gap-4 px-3">
      {[0, 1, 2, 3].map((bar) => (
        <SkeletonBlock key={bar} className="h-5 w-[60px] rounded-full" />
      ))}
    </Skeleton>
  );
}

/** The strip of symbol types above a list of symbols. */
export function SymbolTypeTabBar({
  tabs,
  activeTab,
  onTabChange,
  isShowBottomLine = true,
  isShowDivider = true,
  isShowComponent = true,
  isShowCount = false,
  rightSlot,
  navStyles,
  tabTextStyles,
  tabItemPadding = 'px-[10px]',
  activeTextClass,
  activeTextColor = 'text-typography-800',
  activeBottomLineColor = 'bg-typography-800',
}: SymbolTypeTabBarProps) {
  const { strip, measureStrip, measureTab, centre } = useTabCentring();
  const follow = useEffectEvent((index: number) => centre(tabs?.map(({ id }) => id) ?? [], index));
  useEffect(() => follow(activeTab), [activeTab]);
  if (!tabs?.length) return <Placeholders />;

  return (
    <>
      <View className="flex-row items-center">
        <ScrollView
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          className={cn('flex-1', navStyles)}
          role="tablist"
          onLayout={measureStrip}
        >
          {tabs.map(({ id, title, count = 0 }, index) => {
            const isActive = index === activeTab;
            return (
              <Pressable
                key={id}
                role="tab"
                aria-selected={isActive}
                onPress={() => onTabChange(index)}
                onLayout={(event) => measureTab(id, event)}
                className={cn('h-11 items-center justify-center active:opacity-80', tabItemPadding)}
              >
                <View className="flex-row items-center">
                  <Text
                    className={cn(
                      'text-sm text-typography-400',
                      tabTextStyles,
                      isActive && ['font-bold', activeTextColor, activeTextClass],
                    )}
                  >
                    {title}
                  </Text>
                  {isShowCount && count > 0 && <TabBadge count={count} isActive={isActive} />}
                </View>
                {isShowBottomLine && isActive && (
                  <View className={cn('absolute bottom-0 h-0.5 w-6', activeBottomLineColor)} />
                )}
              </Pressable>
            );
          })}
        </ScrollView>
        {rightSlot}
      </View>
      {isShowDivider && <Divider />}
      {isShowComponent && tabs[activeTab]?.component}
    </>
  );
}
