import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import type { PageSource } from '@/core/trading/constants';
import { keepsFocus } from '@/platform/keptFocus';

import { BuyPriceChange, SellPriceChange } from './liveFigures';

/**
 * "other" is the side that is not chosen, which a press chooses. A paused button takes no presses for
 * the moment, a barred one takes none at all.
 */
type State = 'ready' | 'other' | 'paused' | 'barred';

const SIDES = {
  sell: { Price: SellPriceChange, face: 'bg-error-600 dark:bg-error-400' },
  buy: { Price: BuyPriceChange, face: 'bg-success-600 dark:bg-success-400' },
} as const;

interface PriceButtonProps {
  side: keyof typeof SIDES;
  symbol: string;
  source: PageSource;
  digits?: number;
  state?: State;
  /** One of the two sides to choose from; otherwise a press trades, or leads to it. */
  isChoice?: boolean;
  glyph?: IconName;
  onPress: () => void;
  className?: string;
}

/** Sells or buys at the live price that it shows. */
export function PriceButton(props: PriceButtonProps) {
  const { side, symbol, source, digits, state = 'ready', isChoice = false, glyph } = props;
  const { t } = useTranslation('trade');
  const { Price, face } = SIDES[side];
  const isColoured = state === 'ready' || state === 'paused';
  const ink = isColoured ? 'text-white' : state === 'other' ? 'text-text-900' : 'text-text-500';
  const press = {
    disabled: state === 'paused' || state === 'barred',
    onPress: props.onPress,
    className: cn(
      'h-12 items-center justify-center rounded-lg px-2 active:opacity-80',
      isColoured ? face : 'bg-background-200',
      state === 'paused' && 'opacity-50',
      props.className,
    ),
    // Lots that are being typed must not settle to others while they are sent.
    ...keepsFocus,
  };
  const content = (
    <>
      <View className="flex-row items-center gap-1">
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
          className={cn('text-xs', ink)}
        >
          <Price currentSymbol={symbol} source={source} digits={digits} />
        </Text>
        {glyph && <Icon name={glyph} size={12} className={ink} />}
      </View>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
        className={cn('text-sm font-semibold', ink)}
      >
        {t(side)}
      </Text>
    </>
  );
  return isChoice ? (
    <ChoicePressable {...press} role="radio" aria-checked={state !== 'other'}>
      {content}
    </ChoicePressable>
  ) : (
    <Pressable {...press} role="button">
      {content}
    </Pressable>
  );
}
