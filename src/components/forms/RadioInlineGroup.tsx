import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

interface RadioInlineGroupProps<Value extends string | number> {
  options: readonly { label: string; value: Value }[];
  value: Value | undefined;
  /** Without it the group only shows what was chosen. */
  onChange?: (value: Value) => void;
  /** In one row, in as many as they need, or below each other in a box. */
  direction?: 'row' | 'wrap' | 'vertical';
}

const PLAIN_MARK = { mark: 'border-primary-950 bg-primary-950', glyph: 'text-background-0' };

/** The looks of the group and of the mark that is chosen. */
const LOOKS = {
  row: {
    group: 'flex-row items-center justify-between gap-2',
    mark: 'border-info-500 bg-info-500',
    glyph: 'text-white',
  },
  wrap: { group: 'flex-row flex-wrap gap-x-4', ...PLAIN_MARK },
  vertical: { group: 'rounded-lg border border-border-200 px-3', ...PLAIN_MARK },
};

/** A choice among a few values. */
export function RadioInlineGroup<Value extends string | number>({
  options,
  value,
  onChange,
  direction = 'row',
}: RadioInlineGroupProps<Value>) {
  const look = LOOKS[direction];
  return (
    <View role="radiogroup" className={look.group}>
      {options.map((option) => {
        const isChosen = option.value === value;
        return (
          <ChoicePressable
            key={option.value}
            role="radio"
            aria-checked={isChosen}
            disabled={!onChange}
            onPress={() => onChange?.(option.value)}
            className="min-h-11 shrink flex-row items-center gap-2 active:opacity-70"
          >
            <View
              className={cn(
                'size-5 items-center justify-center rounded-full border-2',
                isChosen ? look.mark : 'border-outline-300',
              )}
            >
              {isChosen && <Icon name="gou" size={16} className={look.glyph} />}
            </View>
            <Text className="shrink text-sm text-text-900">{option.label}</Text>
          </ChoicePressable>
        );
      })}
    </View>
  );
}
