import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { GuideBubble } from '@/components/dialogs/GuideBubble';

import type { FirstTradeGuide } from './useFirstTradeGuide';

interface TradeGuideProps {
  guide: FirstTradeGuide;
  /** The step that belongs here, at the top end corner of what is around it. */
  step: 1 | 2;
}

export function TradeGuide({ guide, step }: TradeGuideProps) {
  const { t } = useTranslation('trade', { keyPrefix: 'guide' });
  if (guide.step !== step) return null;
  const isFirst = step === 1;
  return (
    <View className="absolute end-1 top-0 z-10 w-4/5">
      <GuideBubble
        title={t(isFirst ? 'orderModeTitle' : 'klineFullscreenTitle')}
        label={t(isFirst ? 'orderModeLabel' : 'klineFullscreenLabel')}
        onClose={guide.close}
        step={{
          number: step,
          count: 2,
          ...(isFirst ? { onNext: () => guide.show(2) } : { onBack: () => guide.show(1) }),
        }}
      />
    </View>
  );
}
