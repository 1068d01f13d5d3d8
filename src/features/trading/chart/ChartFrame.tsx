import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import logoDark from '@/assets/images/tabBar/logo-dark.png';
import logoLight from '@/assets/images/tabBar/logo-light.png';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { useColorMode } from '@/components/theme/ColorMode';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { WebView } from '@/platform/WebView';
import { useAppSelector } from '@/store/hooks';

import type { useCandleChart } from './useCandleChart';

interface ChartLoadingProps {
  isCompact: boolean;
  /** Lets the candles of before shine through. */
  isVeil: boolean;
}

function ChartLoading({ isCompact, isVeil }: ChartLoadingProps) {
  const { t } = useTranslation();
  return (
    <View
      className={cn(
        'absolute inset-0 items-center justify-center gap-2',
        isVeil ? 'bg-background-0/80' : 'bg-background-0',
      )}
    >
      <Spinner size={isCompact ? 20 : 36} />
      {!isCompact && <Text className="text-sm text-text-600">{t('loading')}</Text>}
    </View>
  );
}

function Watermark() {
  const isDark = useColorMode().colorMode === 'dark';
  return (
    <View aria-hidden pointerEvents="none" className="absolute start-3 bottom-[100px] opacity-15">
      <Image source={isDark ? logoDark : logoLight} style={{ width: 93, height: 27 }} />
    </View>
  );
}

type ChartFrameProps = ReturnType<typeof useCandleChart> & { isCompact?: boolean };

/** The page that draws the candles, and what stands over it while there are none. */
export function ChartFrame({ chart, phase, webView, isCompact = false }: ChartFrameProps) {
  const { t } = useTranslation();
  const uri = useAppSelector(({ htmlAsset }) => htmlAsset.htmlUri);
  const claim = () => true;
  return (
    // Moves on the chart do not scroll what lies around it.
    <View className="flex-1" onStartShouldSetResponder={claim} onMoveShouldSetResponder={claim}>
      {uri && (
        <WebView
          page="chart"
          source={{ uri }}
          label={t('tabs.market')}
          scrollEnabled={false}
          {...webView}
        />
      )}
      {uri && phase === 'ready' && !isCompact && <Watermark />}
      {(!uri || phase === 'loading' || phase === 'changing') && (
        <ChartLoading isCompact={isCompact} isVeil={phase === 'changing'} />
      )}
      {uri && phase === 'failed' && (
        <View className="absolute inset-0 bg-background-0">
          <LoadFailedView onRetry={() => void chart.reload()} />
        </View>
      )}
      {uri && phase === 'empty' && (
        <View className="absolute inset-0 bg-background-0">
          <NoDataView />
        </View>
      )}
    </View>
  );
}
