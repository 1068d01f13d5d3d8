import { useLayoutEffect, useState, type RefObject } from 'react';
import { useTranslation } from 'react-i18next';
import { I18nManager, Pressable, useWindowDimensions, View } from 'react-native';

import { GuideBubble } from '@/components/dialogs/GuideBubble';
import { Overlay } from '@/components/ui/Overlay';

import { useChartGuide } from './useChartGuide';

/** From the bubble's end to the middle of its pointer. */
const POINTER = 16;

/** Points a newcomer to the button that shows the chart. Any press puts it away. */
export function ChartGuide({ button }: { button: RefObject<View | null> }) {
  const { t } = useTranslation('trade', { keyPrefix: 'guide' });
  const { isShown, close } = useChartGuide();
  const { width: window } = useWindowDimensions();
  const [place, setPlace] = useState<{ top: number; end: number }>();
  useLayoutEffect(() => {
    if (!isShown) return;
    button.current?.measureInWindow((x, y, width, height) => {
      const middle = x + width / 2;
      setPlace({ top: y + height, end: (I18nManager.isRTL ? middle : window - middle) - POINTER });
    });
  }, [button, isShown, window]);

  return (
    <Overlay
      isOpen={isShown && place !== undefined}
      label={t('klineExpandTitle')}
      onRequestClose={close}
    >
      <Pressable accessible={false} onPress={close} className="absolute inset-0 cursor-auto" />
      <View className="absolute w-[220px]" style={place}>
        <GuideBubble
          title={t('klineExpandTitle')}
          label={t('klineFullscreenLabel')}
          onClose={close}
        />
      </View>
    </Overlay>
  );
}
