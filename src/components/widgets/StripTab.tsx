import type { LayoutChangeEvent } from 'react-native';
import { View } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

import { TabBadge } from './TabBadge';
import { estimateTabTitleWidth, TabLabel } from './TabLabel';

/**
 * Roomy tabs stand well apart, snug ones begin where the strip begins, and equal ones share its width
 * as long as their titles fit.
 */
export type TabWidth = 'roomy' | 'snug' | 'equal';

const PADDING: Readonly<Record<TabWidth, string>> = {
  roomy: 'px-3',
  snug: 'px-2.5',
  equal: 'self-stretch px-1',
};

const kana = /[\u3040-\u30FF]/g;

/** The estimate takes kana for Latin letters. They are as wide as Chinese characters. */
const widthOfTitle = (title: string): number =>
  estimateTabTitleWidth(title) + 6 * (title.match(kana)?.length ?? 0);

export interface StripTabProps {
  title: string;
  /** Shown in a badge. */
  count?: number;
  /** Stands behind the title. Screen readers say its label. */
  glyph?: { name: IconName; className: string; label: string };
  isActive: boolean;
  width: TabWidth;
  titleClass?: string;
  activeTitleClass?: string;
  /** The active tab lies on these colours. */
  pillClass?: string;
  badgeClass?: string;
  /** Drawn under the active tab. */
  lineClass?: string;
  onPress: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** One tab of a strip. */
export function StripTab(props: StripTabProps) {
  const { title, count, glyph, isActive, width, pillClass, badgeClass } = props;
  const isEqual = width === 'equal';
  const leastWidth = widthOfTitle(title) + (count === undefined ? 0 : 16);
  return (
    <ChoicePressable
      role="tab"
      aria-label={[title, count, glyph?.label].filter((part) => part !== undefined).join(' ')}
      aria-selected={isActive}
      onPress={props.onPress}
      onLayout={props.onLayout}
      // Half of the gap to the next tab belongs to each.
      className={cn(
        'h-11 shrink-0 items-center justify-center px-0.5 active:opacity-80',
        isEqual && 'grow basis-0',
      )}
      style={isEqual && { minWidth: leastWidth }}
    >
      <View
        className={cn(
          'h-8 justify-center',
          PADDING[width],
          isActive && pillClass && ['rounded-lg', pillClass],
        )}
      >
        <TabLabel
          title={title}
          isActive={isActive}
          className={props.titleClass}
          activeClassName={props.activeTitleClass}
          isSnug={width !== 'roomy'}
          badge={
            <>
              {glyph && (
                <Icon name={glyph.name} size={14} className={cn('ms-1', glyph.className)} />
              )}
              {count !== undefined && (
                <TabBadge count={count} isActive={isActive} className={isActive && badgeClass} />
              )}
            </>
          }
        />
      </View>
      {isActive && props.lineClass && (
        <View className={cn('absolute bottom-0 h-0.5 w-6', props.lineClass)} />
      )}
    </ChoicePressable>
  );
}
