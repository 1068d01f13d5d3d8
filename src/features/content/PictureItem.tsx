import { Image, Pressable, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';

import { LeadingTag, TypeTag } from './TypeTag';

export interface PictureItemProps {
  picture?: string;
  tag?: string;
  title?: string;
  time: string;
  /** Across the width of the list, high or low, or a row with a small picture. */
  form: 'high' | 'low' | 'row';
  /** Where the row begins, whatever the language of its title. */
  startsAt?: 'left' | 'right';
  onPress: () => void;
}

/** A publication with its picture. */
export const PictureItem = ({ form, onPress, ...item }: PictureItemProps) => (
  <Pressable role="button" onPress={onPress} className="active:opacity-70">
    {form === 'row' ? <Row {...item} /> : <Large {...item} isLow={form === 'low'} />}
  </Pressable>
);

type ItemProps = Omit<PictureItemProps, 'form' | 'onPress'>;

const Large = ({ picture, tag, title, time, isLow }: ItemProps & { isLow: boolean }) => (
  <View
    className={cn(
      'justify-between overflow-hidden rounded-lg bg-background-200',
      isLow ? 'h-[120px]' : 'h-[197px]',
    )}
  >
    <Image source={{ uri: picture }} resizeMode="cover" className="absolute size-full" />
    <View className="items-start p-2">{!!tag && <TypeTag text={tag} />}</View>
    <View className="gap-0.5 bg-black/40 px-3 py-2">
      <Text numberOfLines={1} className="text-sm font-medium text-text-label-white">
        {title}
      </Text>
      <Text className="text-xs text-text-label-white opacity-80">{time}</Text>
    </View>
  </View>
);

/** They set the direction of the text that they begin. */
const MARKS = { left: '\u200E', right: '\u200F' };

const Row = ({ picture, tag, title, time, startsAt = 'left' }: ItemProps) => (
  <Card className="flex-row gap-3">
    <View className="flex-1 justify-between gap-2">
      <Text numberOfLines={2} className="text-sm font-medium leading-6 text-text-950">
        {MARKS[startsAt]}
        <LeadingTag text={tag} />
        {title}
      </Text>
      <Text className="text-xs text-text-600">{time}</Text>
    </View>
    <Image
      source={{ uri: picture }}
      resizeMode="cover"
      className="h-[78px] w-28 rounded bg-background-200"
    />
  </Card>
);
