import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { useTurning } from '@/components/media/useTurning';
import { useScreenWidth } from '@/components/page/ScreenRoom';
import { covered } from '@/platform/covered';

interface TabPagesProps {
  pages: readonly { key: string; component: ReactNode }[];
  page: number;
  onTurn: (page: number) => void;
}

/**
 * Pages side by side that a swipe turns. Each is made when it is first shown, and stays as it is left.
 */
export function TabPages({ pages, page, onTurn }: TabPagesProps) {
  const width = useScreenWidth();
  const { swipe, trackStyle } = useTurning({ page, count: pages.length, width, onTurn });

  const [shown, setShown] = useState([page]);
  if (!shown.includes(page)) setShown([...shown, page]);

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View collapsable={false} className="flex-1 overflow-hidden">
        <Animated.View
          className="flex-1 flex-row"
          style={[{ width: width * pages.length }, trackStyle]}
        >
          {pages.map(({ key, component }, index) => (
            <View key={key} style={{ width }} {...covered(index !== page)}>
              {shown.includes(index) && component}
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}
