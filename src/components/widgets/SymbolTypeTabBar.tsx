import { useEffect, useRef, type ReactNode } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Divider } from '@/components/ui/Divider';
import { Skeleton, SkeletonBlock } from '@/components/ui/Skeleton';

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

/** Keeps the active tab in the middle of the strip, as far as the strip can scroll. */
function useCentring(tabs: readonly SymbolTypeTab[] | undefined, activeTab: number) {
  const strip = useRef<ScrollView>(null);
  const widths = useRef({ strip: 0, tabs: new Map<number, number>() });

  useEffect(() => {
    const widthOf = (tab?: SymbolTypeTab) => (tab && widths.current.tabs.get(tab.id)) ?? 0;
    const before = (tabs ?? []).slice(0, activeTab).reduce((sum, tab) => sum + widthOf(tab), 0);
    const x = before - widths.current.strip / 2 + widthOf(tabs?.[activeTab]) / 2;
    strip.current?.scrollTo({ x: Math.max(0, x), animated: true });
  }, [tabs, activeTab]);

  return {
    strip,
    measureStrip: (width: number) => {
      widths.current.strip = width;
    },
    measureTab: (id: number, width: number) => void widths.current.tabs.set(id, width),
  };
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

function CountBadge({ count }: { count: number }) {
  return (
    <View className="ms-1 h-3 min-w-3 items-center justify-center rounded-full bg-background-950">
      <Text allowFontScaling={false} className="text-[8px] leading-3 text-text-0">
        {count > 99 ? '99+' : count}
      </Text>
    </View>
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
  const { strip, measureStrip, measureTab } = useCentring(tabs, activeTab);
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
          onLayout={({ nativeEvent }) => measureStrip(nativeEvent.layout.width)}
        >
          {tabs.map(({ id, title, count = 0 }, index) => {
            const isActive = index === activeTab;
            return (
              <Pressable
                key={id}
                role="tab"
                aria-selected={isActive}
                onPress={() => onTabChange(index)}
                onLayout={({ nativeEvent }) => measureTab(id, nativeEvent.layout.width)}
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
                  {isShowCount && count > 0 && <CountBadge count={count} />}
                </View>
                {isShowBottomLine && isActive && (
                  <View className={cn('mt-1 h-0.5 w-6', activeBottomLineColor)} />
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
