import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { Card } from '@/components/widgets/Card';

import { Figures, type Figure } from '../../pieces/Figures';

interface ReleaseItemProps {
  picture?: string;
  name?: string;
  /** What the figure below it is. */
  right?: string;
  tag: ReactNode;
  id: string;
  figure?: ReactNode;
  figures: readonly Figure[];
  onPress: () => void;
  /** False draws the head of a sheet, which leads on to the signal. */
  isCard?: boolean;
  /** The foot of a card. */
  children?: ReactNode;
}

/** A signal of the member, one of its followers, or what these paid. */
export function ReleaseItem({
  picture,
  name,
  right,
  tag,
  id,
  figure,
  figures,
  onPress,
  isCard = true,
  children,
}: ReleaseItemProps) {
  const content = (
    <>
      <View className="flex-row items-center gap-1.5">
        <AvatarImage uri={picture} width={16} height={16} />
        <Text numberOfLines={isCard ? 1 : 2} className="flex-1 text-sm font-semibold text-text-950">
          {name}
        </Text>
        {right && <Text className="max-w-[45%] text-end text-xs text-text-500">{right}</Text>}
        {!isCard && (
          <Icon name="Arrow-Right" size={16} className="text-text-700 rtl:-scale-x-100" />
        )}
      </View>
      <View className="flex-row items-center justify-between gap-2">
        <View className="shrink flex-row flex-wrap items-center gap-1.5">
          {tag}
          <Text className="shrink text-xs text-text-700">{id}</Text>
        </View>
        {typeof figure === 'string' ? (
          <Text className="shrink-0 text-xs text-text-700">{figure}</Text>
        ) : (
          figure
        )}
      </View>
      <Figures figures={figures} />
    </>
  );
  if (!isCard) {
    return (
      <Pressable
        role="button"
        onPress={onPress}
        className="gap-2 rounded-lg bg-background-50 p-3 active:opacity-70"
      >
        {content}
      </Pressable>
    );
  }
  return (
    <Card className="p-0">
      <Pressable role="button" onPress={onPress} className="gap-2 p-3 active:opacity-70">
        {content}
      </Pressable>
      {children}
    </Card>
  );
}
