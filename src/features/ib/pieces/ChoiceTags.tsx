import { Text, View } from 'react-native';

import { FormSection } from '@/components/page/FormSection';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

interface ChoiceTagsProps<Value extends string> {
  title: string;
  options: readonly { value: Value; label: string }[];
  value: Value | '';
  /** Told of each press, also on the chosen one. */
  onPress: (value: Value) => void;
}

/** A choice among a few values that all stand in the filter. */
export const ChoiceTags = <Value extends string>({
  title,
  options,
  value,
  onPress,
}: ChoiceTagsProps<Value>) => (
  <FormSection title={title}>
    <View role="radiogroup" aria-label={title} className="flex-row flex-wrap gap-2">
      {options.map((option) => {
        const isChosen = option.value === value;
        return (
          <ChoicePressable
            key={option.value}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onPress(option.value)}
            className={cn(
              'min-h-10 grow items-center justify-center rounded-lg border px-1 py-1.5 active:opacity-70',
              // Full rows of two or three, in which long words have room.
              options.length % 2 === 0 ? 'basis-[40%]' : 'basis-[30%]',
              isChosen ? 'border-primary-500 bg-primary-50' : 'border-border-100',
            )}
          >
            <Text
              className={cn(
                'text-center text-xs',
                isChosen ? 'font-medium text-primary-600' : 'text-text-700',
              )}
            >
              {option.label}
            </Text>
          </ChoicePressable>
        );
      })}
    </View>
  </FormSection>
);
