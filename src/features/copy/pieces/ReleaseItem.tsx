import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { Card } from '@/components/widgets/Card';

import { Figures, type Figure } from './Figures';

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
  /** Makes the name of a card lead on to the product. */
  onOpenProduct?: () => void;
  /** False draws the head of a sheet, which leads on to the product. */
  isCard?: boolean;
  /** The foot of a card. */
  children?: ReactNode;
}

/** Something that the member publishes, one of its followers, or what these paid. */
export function ReleaseItem({
  picture,
  name,
  right,
  tag,
  id,
  figure,
  figures,
  onPress,
  onOpenProduct,
  isCard = true,
  children,
}: ReleaseItemProps) {
  const label = right && (
    <Text className="max-w-[45%] text-end text-xs text-text-500">{right}</Text>
  );
  const title = (
    <>
      <AvatarImage uri={picture} width={16} height={16} />
      <Text
        numberOfLines={isCard ? 1 : 2}
        className={`text-sm font-semibold text-text-950 ${onOpenProduct ? 'shrink' : 'flex-1'}`}
      >
        {name}
      </Text>
    </>
  );
  const body = (
    <>
      <View className="flex-row items-center justify-between gap-2">
        <View className="shrink flex-row flex-wrap items-center gap-1.5">
          {tag}
          <Text className="shrink text-xs text-text-700">{id}</Text>
        </View>
        <View className="shrink-0">
          {typeof figure === 'string' ? (
            <Text className="text-xs text-text-700">{figure}</Text>
          ) : (
            figure
          )}
        </View>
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
        <View className="flex-row items-center gap-1.5">
          {title}
          {label}
          <Icon name="Arrow-Right" size={16} className="text-text-700 rtl:-scale-x-100" />
        </View>
        {body}
      </Pressable>
    );
  }
  if (onOpenProduct) {
    return (
      <Card className="p-0">
        <View className="flex-row items-center justify-between gap-1.5 px-3 pt-3">
          <Pressable
            role="button"
            hitSlop={8}
            onPress={onOpenProduct}
            className="shrink flex-row items-center gap-1.5 active:opacity-70"
          >
            {title}
            <Icon name="Arrow-Right" size={12} className="text-text-700 rtl:-scale-x-100" />
          </Pressable>
          {label}
        </View>
        <Pressable role="button" onPress={onPress} className="gap-2 p-3 pt-2 active:opacity-70">
          {body}
        </Pressable>
        {children}
      </Card>
    );
  }
  return (
    <Card className="p-0">
      <Pressable role="button" onPress={onPress} className="gap-2 p-3 active:opacity-70">
        <View className="flex-row items-center gap-1.5">
          {title}
          {label}
        </View>
        {body}
      </Pressable>
      {children}
    </Card>
  );
}
