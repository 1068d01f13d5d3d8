import { useState } from 'react';
import { View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { AvatarImage } from '@/components/widgets/AvatarImage';

import { pictureGap } from './pictureGap';

/** The rounding of a picture, and of the frame around it. */
const SHAPES = {
  circle: { picture: 22, frame: 'rounded-full' },
  square: { picture: 6, frame: 'rounded-lg' },
};

interface PictureGridProps {
  addresses: readonly string[];
  chosen: string;
  onChoose: (address: string) => void;
  shape?: keyof typeof SHAPES;
}

/** Chooses one of the pictures that the server offers. */
export function PictureGrid({ addresses, chosen, onChoose, shape = 'circle' }: PictureGridProps) {
  const [width, setWidth] = useState(0);
  const { picture, frame } = SHAPES[shape];
  return (
    <View
      role="radiogroup"
      className="flex-row flex-wrap gap-y-3"
      style={{ columnGap: pictureGap(width) }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {addresses.map((address, index) => (
        <ChoicePressable
          key={address}
          role="radio"
          aria-label={`${index + 1} / ${addresses.length}`}
          aria-checked={address === chosen}
          onPress={() => onChoose(address)}
          className={cn(
            'size-12 border-2 active:opacity-70',
            frame,
            address === chosen ? 'border-primary-500' : 'border-transparent',
          )}
        >
          <AvatarImage uri={address} width={44} height={44} style={{ borderRadius: picture }} />
          {address === chosen && (
            <View className="absolute -end-1 -top-1 size-4 items-center justify-center rounded-full bg-primary-500">
              <Icon name="yes" size={10} className="text-text-label-white" />
            </View>
          )}
        </ChoicePressable>
      ))}
    </View>
  );
}
