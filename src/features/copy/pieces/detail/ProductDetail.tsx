import { Image } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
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
  /** Buttons at the end of the title bar, and of the one that stays when the page is scrolled. */
  actions?: ReactNode;
  scrolledActions?: ReactNode;
  tabs: readonly DetailTab[];
  activeTab: number;
  onTabChange: (index: number) => void;
  /** Renews the head with every pull, whatever the tab. */
  onRefresh?: () => Promise<void>;
  footer?: ReactNode;
}

/** The page of a product that can be copied: its head on a picture, and tabs that scroll below it. */
export function ProductDetail({
  title,
  picture,
  banner,
  head,
  actions,
  scrolledActions,
  tabs,
  activeTab,
  onTabChange,
  onRefresh,
  footer,
}: ProductDetailProps) {
  const { top } = useSafeAreaInsets();
  const [headHeight, setHeadHeight] = useState(Infinity);
  const [scrolled, setScrolled] = useState<'nothing' | 'title' | 'head'>('nothing');
  const barHeight = HEADER_HEIGHT + top;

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
    onRefresh,
    onScroll({ nativeEvent }) {
      const { y } = nativeEvent.contentOffset;
      // The tabs stay where they meet the bar.
      if (y >= headHeight - barHeight) setScrolled('head');
      else setScrolled(y >= barHeight ? 'title' : 'nothing');
    },
    head: (
      <>
        <View
          className="overflow-hidden bg-background-card"
          style={{ paddingTop: top }}
          onLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}
        >
          <Image
            aria-hidden
            source={picture}
            contentFit="cover"
            blurRadius={8}
            // Browsers fade a blurred picture out at its edges.
            style={{ position: 'absolute', inset: -16 }}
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
        <View aria-hidden={scrolled === 'head'}>{tabSwitch}</View>
      </>
    ),
  };

  return (
    <View className="flex-1 bg-background-50">
      {(tabs[activeTab] ?? tabs[0])?.content(frame)}
      {scrolled !== 'nothing' && (
        <View className="absolute inset-x-0 top-0 bg-background-0" style={{ paddingTop: top }}>
          <NavHeader
            title={title}
            showBorder={scrolled === 'title'}
            showRight={Boolean(scrolledActions)}
            rightSlot={scrolledActions}
          />
          {scrolled === 'head' && tabSwitch}
        </View>
      )}
      {footer && <Footer>{footer}</Footer>}
    </View>
  );
}
