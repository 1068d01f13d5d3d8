import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

interface PeddingSwitchProps {
  isPending: boolean;
  /** Told of each press, also on what is chosen already. */
  onChange: (isPending: boolean) => void;
}

/** An order at the price of the market, or one that waits for its price. */
export function PeddingSwitch({ isPending, onChange }: PeddingSwitchProps) {
  const { t } = useTranslation('trade');
  return (
    <View role="radiogroup" className="flex-row gap-1 rounded-lg bg-background-50 p-1">
      {[false, true].map((choice) => {
        const isChosen = choice === isPending;
        return (
          <ChoicePressable
            key={String(choice)}
            role="radio"
            aria-checked={isChosen}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => onChange(choice)}
            className={cn(
              'h-8 flex-1 items-center justify-center rounded-md px-0.5 active:opacity-80',
              isChosen && 'bg-primary-50',
            )}
          >
            <Text
              numberOfLines={1}
              maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
              adjustsFontSizeToFit
              minimumFontScale={0.7}
              className={cn('text-sm', isChosen ? 'font-medium text-primary-950' : 'text-text-500')}
            >
              {t(choice ? 'limitOrder' : 'marketOrder')}
            </Text>
          </ChoicePressable>
        );
      })}
    </View>
  );
}
