import type { ComponentProps, ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { useRoomFor } from '@/components/theme/screenSize';
import { inFull } from '@/core/format/number';
import { toneOf } from '@/core/trading/priceColors';
import type { PriceChange } from '@/core/trading/types';

import { useEvenStarts } from './useEvenStarts';

export interface Figure {
  label: string;
  value: ReactNode;
  /** Colours a gain or a loss. */
  tone?: PriceChange;
  /** Tells more about the figure. */
  onPress?: () => void;
}

/** Figures side by side, each below its label; on narrow phones in lines of their own. */
export function Figures({ figures }: { figures: readonly Figure[] }) {
  const isWide = useRoomFor(figures.length);
  const look = isWide ? COLUMNS : LINES;
  const evenStart = useEvenStarts();
  return (
    <View className={look.all}>
      {figures.map(({ onPress, ...figure }, place) => {
        const content = (
          <LabelAndValue
            {...figure}
            look={look}
            isExplained={Boolean(onPress)}
            valueProps={isWide ? evenStart(place) : undefined}
          />
        );
        return onPress ? (
          <Pressable
            key={figure.label}
            role="button"
            hitSlop={8}
            onPress={onPress}
            className={`${look.one} active:opacity-70`}
          >
            {content}
          </Pressable>
        ) : (
          <View key={figure.label} className={look.one}>
            {content}
          </View>
        );
      })}
    </View>
  );
}

const COLUMNS = {
  all: 'flex-row gap-1.5',
  one: 'flex-1 justify-between gap-0.5',
  label: '',
  value: '',
  text: '',
};
const LINES: typeof COLUMNS = {
  all: 'gap-1.5',
  one: 'flex-row justify-between gap-3',
  label: 'max-w-[60%]',
  value: 'shrink items-end',
  text: 'text-end',
};

interface LabelAndValueProps extends Figure {
  look: typeof COLUMNS;
  isExplained: boolean;
  valueProps?: ComponentProps<typeof View>;
}

const LabelAndValue = ({
  label,
  value,
  tone,
  look,
  isExplained,
  valueProps,
}: LabelAndValueProps) => (
  <>
    <View className={`flex-row items-center gap-1 ${look.label}`}>
      <Text className="shrink text-xs text-text-500">{label}</Text>
      {isExplained && <Icon name="kyc_tips" size={12} className="text-text-500" />}
    </View>
    <View className={look.value} {...valueProps}>
      {typeof value === 'string' || typeof value === 'number' ? (
        <Text className={`text-sm font-medium ${look.text} ${toneOf(tone)}`}>{inFull(value)}</Text>
      ) : (
        value
      )}
    </View>
  </>
);
