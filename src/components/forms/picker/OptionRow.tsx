import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

/** Points; a label of several lines takes more. */
export const OPTION_ROW_HEIGHT = 48;

interface OptionRowProps {
  label: string;
  isChosen: boolean;
  /** One of several may be chosen, or any number of them. */
  role?: 'radio' | 'checkbox';
  disabled?: boolean;
  onPress: () => void;
  /** Stands before the label. */
  left?: ReactNode;
  /** Stands where the mark of a chosen one would. */
  unchosenGlyph?: IconName;
  className?: string;
  textClassName?: string;
}

/** A row in the list of a picker. */
export function OptionRow({
  label,
  isChosen,
  role = 'radio',
  disabled = false,
  onPress,
  left,
  unchosenGlyph,
  className,
  textClassName,
}: OptionRowProps) {
  return (
    <ChoicePressable
      role={role}
      aria-checked={isChosen}
      disabled={disabled}
      onPress={onPress}
      className={cn(
        'min-h-12 flex-row items-center gap-3 px-3 py-2',
        isChosen ? 'bg-primary-50' : 'active:bg-background-100',
        disabled && 'opacity-50',
        className,
      )}
    >
      {left}
      {/* As wide as its words, which keeps Arabic ones at the start of the row. */}
      <View className="flex-1 flex-row">
        <Text
          className={cn(
            'shrink text-sm',
            isChosen ? 'font-medium text-primary-600' : 'text-text-900',
            disabled && 'text-text-400',
            textClassName,
          )}
        >
          {label}
        </Text>
      </View>
      {isChosen && <Icon name="yes1" size={16} className="text-primary-950" />}
      {!isChosen && unchosenGlyph && (
        <Icon name={unchosenGlyph} size={16} className="text-text-400" />
      )}
    </ChoicePressable>
  );
}
