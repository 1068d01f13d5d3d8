import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import noDataDark from '@/assets/images/base/no-data-dark.png';
import noData from '@/assets/images/base/no-data.png';
import { useColorMode } from '@/components/theme/ColorMode';
import { cn } from '@/components/ui/cn';

interface NoDataViewProps {
  text?: string;
  /** Stands in place of the text. */
  textNode?: ReactNode;
  width?: number;
  height?: number;
  className?: string;
}

/** Stands where a list, table or chart has nothing to show. */
export function NoDataView({
  text,
  textNode,
  width = 180,
  height = 120,
  className,
}: NoDataViewProps) {
  const { t } = useTranslation();
  const { colorMode } = useColorMode();
  return (
    <View className={cn('flex-1 items-center justify-center', className)}>
      <Image
        source={colorMode === 'dark' ? noDataDark : noData}
        style={{ width, height }}
        resizeMode="contain"
      />
      {textNode ?? (
        <Text className="mt-3 text-center text-sm text-text-500">{text ?? t('noData')}</Text>
      )}
    </View>
  );
}
