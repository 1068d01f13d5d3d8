import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { DashedDivider } from '@/components/widgets/DashedDivider';
import { DashedUnderlineText } from '@/components/widgets/DashedUnderlineText';

export interface HeadFigure {
  label: string;
  /** An element draws itself. */
  value: ReactNode;
}

interface FigureRowProps extends HeadFigure {
  isExplained?: boolean;
}

/** A figure on a product's picture. */
export function FigureRow({ label, value, isExplained }: FigureRowProps) {
  const { textLabelGray } = useColors();
  const Label = isExplained ? DashedUnderlineText : Text;
  return (
    <View className="flex-row items-center gap-2">
      <View className="shrink">
        <Label
          className="text-xs text-text-label-white"
          {...(isExplained && { underlineColor: textLabelGray, underlineOffset: 0 })}
        >
          {label}
        </Label>
      </View>
      <View className="flex-1">
        <DashedDivider color={textLabelGray} dash={1} gap={2} />
      </View>
      {typeof value === 'string' ? (
        <Text className="max-w-[60%] text-end text-sm font-semibold text-text-label-white">
          {value}
        </Text>
      ) : (
        value
      )}
    </View>
  );
}
