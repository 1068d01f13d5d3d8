import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

interface RadioInlineGroupProps<Value extends string | number> {
  options: readonly { label: string; value: Value }[];
  value: Value | undefined;
  onChange: (value: Value) => void;
}

/** A choice among a few values in one row. */
export function RadioInlineGroup<Value extends string | number>({
  options,
  value,
  onChange,
}: RadioInlineGroupProps<Value>) {
  return (
    <View role="radiogroup" className="flex-row items-center justify-between gap-2">
      {options.map((option) => {
        const isChosen = option.value === value;
        return (
          <ChoicePressable
            key={option.value}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChange(option.value)}
            className="min-h-11 shrink flex-row items-center gap-2 active:opacity-70"
          >
            <View
              className={cn(
                'size-5 items-center justify-center rounded-full border-2',
                isChosen ? 'border-info-500 bg-info-500' : 'border-outline-300',
              )}
            >
              {isChosen && <Icon name="gou" size={16} color="#fff" />}
            </View>
            <Text className="shrink text-sm text-text-900">{option.label}</Text>
          </ChoicePressable>
        );
      })}
    </View>
  );
}
