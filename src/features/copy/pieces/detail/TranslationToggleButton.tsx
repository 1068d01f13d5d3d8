import { useTranslation } from 'react-i18next';
import { Pressable, Text, type StyleProp, type TextStyle } from 'react-native';

import { cn } from '@/components/ui/cn';

interface TranslationToggleButtonProps {
  /** Whether the text stands as it was written. */
  showOriginal: boolean;
  onPress: () => void;
  containerClassName?: string;
  /** Pictures are dark in both modes. */
  isOnPicture?: boolean;
  /** Replaces the look of the text. */
  textStyle?: StyleProp<TextStyle>;
}

/** Switches between a text as written and its translation, and names the other one. */
export function TranslationToggleButton({
  showOriginal,
  onPress,
  containerClassName,
  isOnPicture = false,
  textStyle,
}: TranslationToggleButtonProps) {
  const { t } = useTranslation();
  const colour = isOnPicture ? 'text-text-label-white underline' : 'text-info-500';
  return (
    <Pressable
      role="button"
      hitSlop={12}
      onPress={onPress}
      className={cn('shrink-0 active:opacity-70', containerClassName)}
    >
      <Text className={textStyle ? undefined : `text-xs ${colour}`} style={textStyle}>
        {t(showOriginal ? 'showTranslation' : 'showOriginal')}
      </Text>
    </Pressable>
  );
}
