import { Pressable, Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';

export interface CardButton {
  label: string;
  glyph: IconName;
  isMain?: boolean;
  /** An answer to the last press is on its way. */
  isBusy?: boolean;
  onPress: () => void;
}

/** A row of round buttons with their labels, at the foot of an account card. */
export function CardButtons({ buttons }: { buttons: readonly CardButton[] }) {
  return (
    <View className="flex-row">
      {buttons.map(({ label, glyph, isMain = false, isBusy = false, onPress }) => (
        <Pressable
          key={label}
          role="button"
          aria-label={label}
          aria-busy={isBusy}
          disabled={isBusy}
          onPress={onPress}
          className="flex-1 items-center gap-1.5 active:opacity-70"
        >
          <View
            className={cn(
              'size-10 items-center justify-center rounded-full',
              isMain ? 'bg-primary-950' : 'bg-background-100',
            )}
          >
            {isBusy ? (
              <Spinner size={16} />
            ) : (
              <Icon name={glyph} size={18} className={isMain ? 'text-text-0' : 'text-text-900'} />
            )}
          </View>
          <Text
            maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
            className="text-center text-xs text-text-700"
          >
            {label}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}
