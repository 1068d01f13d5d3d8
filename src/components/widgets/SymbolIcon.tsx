import { Image, Text, View } from 'react-native';

import type { Numeric, SymbolSvg } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectSymbolSvgMap } from '@/store/slice/SymbolAssetSlice';

interface FlagSvgProps {
  svg?: SymbolSvg | '';
  symbolName?: Numeric;
  width?: number;
  /** Of the circle with the letter; pictures are as high as they are wide. */
  height?: number;
  /** Between the two pictures; below 0 they overlap. */
  imageSpacing?: number;
}

function Picture({ uri, size }: { uri?: string; size: number }) {
  const frame = { width: size, height: size, borderRadius: size / 2 };
  if (!uri) return <View style={frame} />;
  return <Image source={{ uri, cache: 'force-cache' }} resizeMode="cover" style={frame} />;
}

/** The icon of a symbol: its pair of pictures, or its first letter when it has none. */
export function FlagSvg({
  svg,
  symbolName,
  width = 20,
  height = 20,
  imageSpacing = -10,
}: FlagSvgProps) {
  if (svg && ('svg_png' in svg || 'svgb_png' in svg)) {
    return (
      <View aria-hidden style={{ width: 2 * width + imageSpacing, height: width }}>
        <View className="absolute end-0">
          <Picture uri={svg.svgb_png} size={width} />
        </View>
        <View className="absolute start-0">
          <Picture uri={svg.svg_png} size={width} />
        </View>
      </View>
    );
  }
  return (
    <View
      aria-hidden
      className="items-center justify-center rounded-full bg-background-200"
      style={{ width, height }}
    >
      <Text allowFontScaling={false} className="text-[10px] font-semibold text-text-700">
        {String(symbolName ?? '').charAt(0)}
      </Text>
    </View>
  );
}

interface SymbolIconProps extends Omit<FlagSvgProps, 'symbolName' | 'width' | 'height'> {
  symbol: Numeric;
  size?: number;
}

/** The icon of a symbol by its name. `svg` are the record's own pictures, for symbols that the list of icons lacks. */
export function SymbolIcon({ symbol, svg, size = 16, ...rest }: SymbolIconProps) {
  const listed = useAppSelector((state) => selectSymbolSvgMap(state)[symbol]);
  return <FlagSvg svg={listed ?? svg} symbolName={symbol} width={size} height={size} {...rest} />;
}
