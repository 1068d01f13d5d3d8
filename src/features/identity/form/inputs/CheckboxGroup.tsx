import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

interface CheckboxGroupProps {
  options: readonly { label: string; value: string }[];
  value: readonly string[];
  /** Told the option that is ticked or cleared. Without it the group only shows what was chosen. */
  onChange?: (option: string) => void;
}

export const CheckboxGroup = ({ options, value, onChange }: CheckboxGroupProps) => (
  <View>
    {options.map((option) => (
      <CheckboxSelf
        key={option.value}
        label={option.label}
        isChecked={value.includes(option.value)}
        onPress={onChange && (() => onChange(option.value))}
      />
    ))}
  </View>
);

interface CheckboxSelfProps {
  label: string;
  labelClassName?: string;
  isChecked: boolean;
  onPress?: () => void;
}

export const CheckboxSelf = ({ label, labelClassName, isChecked, onPress }: CheckboxSelfProps) => (
  <ChoicePressable
    role="checkbox"
    aria-checked={isChecked}
    disabled={!onPress}
    onPress={() => onPress?.()}
    className="min-h-11 flex-row items-center gap-2 active:opacity-70"
  >
    <View
      className={cn(
        'size-[18px] items-center justify-center rounded border-2',
        isChecked ? 'border-primary-950 bg-primary-950' : 'border-border-300',
      )}
    >
      {isChecked && <Icon name="gou" size={14} className="text-background-0" />}
    </View>
    <Text className={cn('shrink text-sm text-text-900', labelClassName)}>{label}</Text>
  </ChoicePressable>
);
