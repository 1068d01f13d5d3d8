import { Text, type TextProps } from 'react-native';

import { cn } from '@/components/ui/cn';
import { toNumber } from '@/core/format/amount';

import { profitText, type ProfitFormat } from './profitText';

interface ProfitRateProps extends ProfitFormat, Omit<TextProps, 'children'> {
  /** What is not a number counts as 0. */
  value?: number | string | null;
  /** Text colour classes for zero, for a gain and for a loss. */
  baseColor?: string;
  positiveColor?: string;
  negativeColor?: string;
  /** False shows any value in the colour of a loss. */
  tipError?: boolean;
}

/** A profit figure or rate, coloured by its sign. */
export function ProfitRate({
  value,
  showPercentage,
  showPlusSign,
  precision,
  isFixed,
  shouldRound,
  currency,
  baseColor = 'text-text-900',
  positiveColor = 'text-success-500',
  negativeColor = 'text-red-500',
  tipError,
  className,
  ...rest
}: ProfitRateProps) {
  const number = toNumber(value);
  let color = baseColor;
  if (number > 0) color = positiveColor;
  if (number < 0 || tipError === false) color = negativeColor;

  return (
    <Text className={cn(color, className)} {...rest}>
      {profitText(value, {
        showPercentage,
        showPlusSign,
        precision,
        isFixed,
        shouldRound,
        currency,
      })}
    </Text>
  );
}
