import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { useRoomFor } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { AvatarImage } from '@/components/widgets/AvatarImage';

import { FigureRow, type HeadFigure } from './FigureRow';
import { TranslationToggleButton } from './TranslationToggleButton';
import type { TranslationSwitch } from './useTranslated';

interface OwnHeadProps {
  picture?: string;
  name?: string;
  /** Below the name: a number, a day. */
  number: ReactNode;
  onOpenSignal: () => void;
  translation?: TranslationSwitch;
  figures: readonly HeadFigure[];
  /** The main figures, side by side where there is room. */
  results: readonly HeadFigure[];
}

/** What a copy or a signal of the member has cost and brought, over the picture of the signal. */
export const OwnHead = ({
  picture,
  name,
  number,
  onOpenSignal,
  translation,
  figures,
  results,
}: OwnHeadProps) => (
  <View className="gap-3 px-3 pt-1 pb-4">
    <Pressable
      role="button"
      onPress={onOpenSignal}
      className="flex-row items-center gap-2 active:opacity-70"
    >
      <AvatarImage uri={picture} width={40} height={40} />
      <View className="shrink gap-1">
        <View className="flex-row items-center gap-1">
          <Text numberOfLines={1} className="shrink text-base text-text-label-white">
            {name}
          </Text>
          <Icon name="Arrow-Right" size={14} className="text-text-label-white rtl:-scale-x-100" />
        </View>
        {number}
      </View>
    </Pressable>
    {translation?.canToggle && (
      <TranslationToggleButton
        isOnPicture
        showOriginal={translation.showOriginal}
        onPress={translation.toggle}
        containerClassName="self-start"
      />
    )}
    <View className="gap-1.5">
      {figures.map((figure) => (
        <FigureRow key={figure.label} {...figure} />
      ))}
    </View>
    <Results results={results} />
  </View>
);

function Results({ results }: Pick<OwnHeadProps, 'results'>) {
  const isWide = useRoomFor(results.length);
  return (
    <View className={cn('rounded-lg bg-black/30 p-3', isWide ? 'flex-row gap-3' : 'gap-1.5')}>
      {results.map(({ label, value }) =>
        isWide ? (
          <View key={label} className="flex-1 justify-between gap-0.5">
            <Text className="text-xs text-text-label-white">{label}</Text>
            {typeof value === 'string' ? (
              <Text className="text-sm font-semibold text-text-label-white">{value}</Text>
            ) : (
              value
            )}
          </View>
        ) : (
          <FigureRow key={label} label={label} value={value} />
        ),
      )}
    </View>
  );
}
