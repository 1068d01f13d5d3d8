import { useEffect, useEffectEvent, useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';

import { cn } from '@/components/ui/cn';

import { estimateFontSize, refineFontSize, watermarkSize } from './fitText';

interface AdaptiveFontSizeProps {
  text: string;
  maxFontSize?: number;
  minFontSize?: number;
  /** Classes of the text. */
  textName?: string;
  /** The upright screen's width by its height. */
  aspectRatio: number;
  /** Hears how large the same text is on the pad. */
  setWaterFontSize: (size: number) => void;
}

/** One line of text, as large as its place allows. */
export function AdaptiveFontSize({
  text,
  maxFontSize: most = 60,
  minFontSize: least = 10,
  textName,
  aspectRatio,
  setWaterFontSize,
}: AdaptiveFontSizeProps) {
  const window = useWindowDimensions();
  const [width, setWidth] = useState(0);
  const [measured, setMeasured] = useState<{ copy: string; width: number }>();

  const estimate = text && width ? estimateFontSize(text, width, { least, most }) : most;
  const copy = `${estimate} ${text}`;
  const fontSize =
    width && measured?.copy === copy
      ? refineFontSize(estimate, measured.width, width, { least, most })
      : estimate;

  const isUpright = window.height > window.width;
  const report = useEffectEvent(setWaterFontSize);
  useEffect(() => {
    // Sideways the place is wider, which says nothing of the pad.
    if (isUpright) report(watermarkSize(fontSize, aspectRatio));
  }, [fontSize, aspectRatio, isUpright]);

  return (
    <View
      className="w-full overflow-hidden"
      onLayout={({ nativeEvent }) => setWidth((last) => nativeEvent.layout.width || last)}
    >
      <Text
        numberOfLines={1}
        allowFontScaling={false}
        adjustsFontSizeToFit
        minimumFontScale={least / most}
        className={cn('text-center', textName)}
        style={{ fontSize }}
      >
        {text}
      </Text>
      {/* Much wider than any screen, so that nothing cuts the copy short. */}
      <View aria-hidden className="absolute w-[5000px] flex-row opacity-0">
        <Text
          key={copy}
          allowFontScaling={false}
          className={textName}
          style={{ fontSize: estimate }}
          onLayout={({ nativeEvent }) => setMeasured({ copy, width: nativeEvent.layout.width })}
        >
          {text}
        </Text>
      </View>
    </View>
  );
}
