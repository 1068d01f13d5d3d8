import { Platform, ScrollView, View } from 'react-native';

import { steppedByArrows } from '@/platform/arrowKeys';

import { useWheel } from './useWheel';
import { ROW_HEIGHTS, WheelRow, type WheelLook } from './WheelRow';

/** The rows above and below the chosen one. */
const NEIGHBOURS = 2;

/** TalkBack has to be told of them. VoiceOver would offer them once more, beside its own swipe. */
const STEPS = [{ name: 'increment' }, { name: 'decrement' }];

interface WheelProps {
  items: readonly string[];
  selectedIndex: number;
  /** Told once the wheel rests, so that no item counts that it only passed. */
  onSelect: (index: number) => void;
  look?: WheelLook;
  /** What screen readers call it. */
  'aria-label': string;
}

/**
 * A column of items that snaps to the one in its middle. In a sheet it stands outside of what
 * scrolls, since a drag there moves the sheet.
 */
export function Wheel({
  items,
  selectedIndex,
  onSelect,
  look = 'flat',
  'aria-label': label,
}: WheelProps) {
  const rowHeight = ROW_HEIGHTS[look];
  const { offset, choose, scrolling } = useWheel({
    count: items.length,
    rowHeight,
    selectedIndex,
    onSelect,
  });

  return (
    <View
      accessible
      // Of `role="slider"` iPhones know nothing.
      accessibilityRole="adjustable"
      aria-label={label}
      // TalkBack would read the item's place before the item.
      {...(Platform.OS === 'web' && {
        'aria-valuemin': 0,
        'aria-valuemax': items.length - 1,
        'aria-valuenow': selectedIndex,
      })}
      aria-valuetext={items[selectedIndex]}
      accessibilityActions={Platform.OS === 'android' ? STEPS : undefined}
      onAccessibilityAction={({ nativeEvent }) =>
        choose(selectedIndex + (nativeEvent.actionName === 'increment' ? 1 : -1))
      }
      className="flex-1"
      style={{ height: rowHeight * (2 * NEIGHBOURS + 1) }}
      {...steppedByArrows((by) => choose(selectedIndex + by))}
    >
      <ScrollView
        aria-hidden
        tabIndex={-1}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        {...scrolling}
        className="web:snap-y web:snap-mandatory"
        contentContainerStyle={{ paddingVertical: NEIGHBOURS * rowHeight }}
      >
        {items.map((item, index) => (
          <WheelRow
            key={index}
            text={item}
            index={index}
            look={look}
            offset={offset}
            onPress={() => choose(index)}
          />
        ))}
      </ScrollView>
      <View
        className="pointer-events-none absolute inset-x-0 border-y border-border-200"
        style={{ top: NEIGHBOURS * rowHeight, height: rowHeight }}
      />
    </View>
  );
}
