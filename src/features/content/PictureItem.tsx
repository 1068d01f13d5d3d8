import { Image, Pressable, Text, View } from 'react-native';

import { usePictureRatios } from '@/components/media/usePictureRatios';
import { Card } from '@/components/widgets/Card';
import { directionMark } from '@/core/format/leftToRight';

import { LeadingTag, TypeTag } from './TypeTag';

export interface PictureItemProps {
  picture?: string;
  tag?: string;
  title?: string;
  time: string;
  /** Across the width of the list, or a row with a small picture. */
  form: 'large' | 'row';
  onPress: () => void;
}

/** A publication with its picture. */
export const PictureItem = ({ form, onPress, ...item }: PictureItemProps) => (
  <Pressable role="button" onPress={onPress} className="active:opacity-70">
    {form === 'row' ? <Row {...item} /> : <Large {...item} />}
  </Pressable>
);

type ItemProps = Omit<PictureItemProps, 'form' | 'onPress'>;

/** Of a picture that is on its way or missing, and the highest that one is drawn. */
const [USUAL_RATIO, LEAST_RATIO] = [16 / 9, 4 / 3];

function Large({ picture, tag, title, time }: ItemProps) {
  const ratio = usePictureRatios([picture])(picture) ?? USUAL_RATIO;
  return (
    <View
      className="min-h-[120px] justify-between overflow-hidden rounded-lg bg-background-200"
      style={{ aspectRatio: Math.max(ratio, LEAST_RATIO) }}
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
}

const Row = ({ picture, tag, title, time }: ItemProps) => (
  <Card className="flex-row gap-3">
    <View className="flex-1 justify-between gap-2">
      <Text numberOfLines={2} className="text-sm font-medium leading-6 text-text-950">
        {directionMark(title)}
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
