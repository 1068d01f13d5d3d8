import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { cn } from '@/components/ui/cn';

interface RiskGradeProps {
  value: number;
  maxValue?: number;
  label?: string;
  className?: string;
  labelClassName?: string;
  labelStyle?: StyleProp<TextStyle>;
  contentClassName?: string;
  contentStyle?: StyleProp<ViewStyle>;
  /** Of the value. */
  textClassName?: string;
  textStyle?: StyleProp<TextStyle>;
  maxValueClassName?: string;
}

function colorOf(value: number): string {
  if (value >= 8) return 'text-error-500';
  return value > 3 ? 'text-warning-500' : 'text-success-500';
}

/** A level of risk out of the highest one, coloured by how high it is. */
export function RiskGrade({
  value,
  maxValue = 10,
  label,
  className,
  labelClassName,
  labelStyle,
  contentClassName,
  contentStyle,
  textClassName,
  textStyle,
  maxValueClassName,
}: RiskGradeProps) {
  return (
    <View className={className}>
      {!!label && (
        <Text className={cn('mb-1 text-xs text-text-700', labelClassName)} style={labelStyle}>
          {label}
        </Text>
      )}
      <View
        className={cn('flex-row items-end rtl:flex-row-reverse rtl:justify-end', contentClassName)}
        style={contentStyle}
      >
        <Text className={cn('me-[3px] text-sm', colorOf(value), textClassName)} style={textStyle}>
          {value}
        </Text>
        <Text className={cn('text-sm text-text-700', maxValueClassName)}>{`/ ${maxValue}`}</Text>
      </View>
    </View>
  );
}
