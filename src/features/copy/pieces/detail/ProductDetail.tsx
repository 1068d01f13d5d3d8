import { Image } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Footer } from '@/components/page/Footer';
import { NavHeader } from '@/components/page/NavHeader';
import { SegmentedControl } from '@/components/ui/SegmentedControl';

import type { DetailFrame, TabContent } from './DetailList';

const HEADER_HEIGHT = 44;

export interface DetailTab {
  title: string;
  content: TabContent;
}

interface ProductDetailProps {
  title: string;
  /** Lies blurred behind the head. */
  picture?: string;
  /** Above all else on the picture, such as the warning that a country is left out. */
  banner?: ReactNode;
  /** The product's names and main figures, on the picture. */
  head: ReactNode;
  /** Buttons at the end of the title bar. */
  actions?: ReactNode;
  tabs: readonly DetailTab[];
  activeTab: number;
  onTabChange: (index: number) => void;
  /** How far the page is scrolled when the tabs have left it, and show under the title instead. */
  tabsLeaveAt?: number;
  footer?: ReactNode;
}

/** The page of a product that can be copied: its head on a picture, and tabs that scroll below it. */
export function ProductDetail({
  title,
  picture,
  banner,
  head,
  actions,
  tabs,
  activeTab,
  onTabChange,
  tabsLeaveAt = 176,
  footer,
}: ProductDetailProps) {
  const { top } = useSafeAreaInsets();
  const [passed, setPassed] = useState<'nothing' | 'title' | 'tabs'>('nothing');

  const tabSwitch = tabs.length > 1 && (
    <View className="bg-background-0 px-3 py-2">
      <SegmentedControl
        values={tabs.map(({ title }) => title)}
        selectedIndex={activeTab}
        onChange={onTabChange}
      />
    </View>
  );
  const frame: DetailFrame = {
    onScroll({ nativeEvent }) {
      const { y } = nativeEvent.contentOffset;
      if (y >= tabsLeaveAt) setPassed('tabs');
      else setPassed(y >= HEADER_HEIGHT + top ? 'title' : 'nothing');
    },
    head: (
      <>
        <View className="overflow-hidden bg-background-card" style={{ paddingTop: top }}>
          <Image
            aria-hidden
            source={picture}
            contentFit="cover"
            blurRadius={8}
            style={StyleSheet.absoluteFill}
          />
          <View className="absolute inset-0 bg-black/30" />
          <NavHeader
            title={title}
            backgroundColor="transparent"
            showRight={Boolean(actions)}
            rightSlot={actions}
          />
          {banner}
          {head}
        </View>
        {tabSwitch}
      </>
    ),
  };

  return (
    <View className="flex-1 bg-background-50">
      {(tabs[activeTab] ?? tabs[0])?.content(frame)}
      {passed !== 'nothing' && (
        <View className="absolute inset-x-0 top-0 bg-background-0" style={{ paddingTop: top }}>
          <NavHeader title={title} showBorder={passed === 'title'} />
          {passed === 'tabs' && tabSwitch}
        </View>
      )}
      {footer && <Footer>{footer}</Footer>}
    </View>
  );
}
