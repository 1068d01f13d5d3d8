import { Text, View, type StyleProp, type TextStyle } from 'react-native';

import { cn } from '@/components/ui/cn';

import type { SignalNameOptions, SignalNameSource } from './signalName';
import { TranslationToggleButton } from './TranslationToggleButton';
import { useSignalNameTranslation } from './useSignalNameTranslation';

interface SignalNameWithTranslationProps extends SignalNameOptions {
  source: SignalNameSource | null | undefined;
  textClassName?: string;
  numberOfLines?: number;
  togglePlacement?: 'inline' | 'below';
  /** Replaces the classes of the name. */
  nameStyle?: StyleProp<TextStyle>;
  toggleStyle?: StyleProp<TextStyle>;
}

/** The name of a signal, with the switch to how its publisher wrote it. */
export function SignalNameWithTranslation({
  source,
  textClassName = 'shrink text-sm text-text-950',
  numberOfLines = 1,
  forceShowWhenNamed,
  togglePlacement = 'inline',
  nameStyle,
  toggleStyle,
}: SignalNameWithTranslationProps) {
  const { displayName, canToggle, showOriginal, toggle } = useSignalNameTranslation(source, {
    forceShowWhenNamed,
  });
  return (
    <View
      className={cn(
        'gap-1',
        togglePlacement === 'inline' ? 'flex-row items-center' : 'items-start',
      )}
    >
      <Text
        numberOfLines={numberOfLines}
        className={nameStyle ? undefined : textClassName}
        style={nameStyle}
      >
        {displayName}
      </Text>
      {canToggle && (
        <TranslationToggleButton
          showOriginal={showOriginal}
          onPress={toggle}
          textStyle={toggleStyle}
        />
      )}
    </View>
  );
}
