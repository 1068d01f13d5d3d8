import { useInsertionEffect, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

import { toggleValue } from './picker/options';

interface CheckboxItemProps<Value extends string | number> {
  options: readonly { lable: string; value: Value }[];
  value: readonly Value[];
  onChange: (value: Value[]) => void;
  /** The rows that show at once; the others are scrolled to. */
  maxRows?: number;
  itemHeight?: number;
  selectedClassName?: string;
  unselectedClassName?: string;
}

/** A group of chips, each of which puts its value into a list. */
export function CheckboxItem<Value extends string | number>({
  options,
  value,
  onChange,
  maxRows = 3,
  itemHeight = 32,
  selectedClassName = 'border-info-500 bg-info-0 text-info-500',
  unselectedClassName = 'border-border-200 text-text-300',
}: CheckboxItemProps<Value>) {
  const chosen = new Set(value);
  // A busy phone hands over two taps before it draws the first one: both count.
  const newest = useRef(value);
  useInsertionEffect(() => {
    newest.current = value;
  });
  function toggle(option: Value): void {
    const next = toggleValue(newest.current, option);
    newest.current = next;
    onChange(next);
  }

  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={{ maxHeight: maxRows * itemHeight }}
      className="grow-0"
    >
      <View className="flex-row flex-wrap">
        {options.map((option) => (
          <ChoicePressable
            key={option.value}
            role="checkbox"
            aria-checked={chosen.has(option.value)}
            hitSlop={4}
            onPress={() => toggle(option.value)}
            className="me-2 mb-2 active:opacity-70"
          >
            <Text
              className={cn(
                'overflow-hidden rounded border px-2 py-[3px] text-xs',
                chosen.has(option.value) ? selectedClassName : unselectedClassName,
              )}
            >
              {option.lable}
            </Text>
          </ChoicePressable>
        ))}
      </View>
    </ScrollView>
  );
}
