import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import failure from '@/assets/images/base/error.png';
import success from '@/assets/images/base/success.png';
import unknown from '@/assets/images/base/warning.png';
import { useAnnouncement } from '@/components/hooks/useAnnouncement';
import { SheetCore } from '@/components/sheets/SheetCore';
import { Button, ButtonText } from '@/components/ui/Button';
import { Spinner } from '@/components/ui/Spinner';
import { useObservable } from '@/core/observable';

import type { Trade } from './trade';
import { closeResultSheet, latestTrade } from './tradeCommand';
import { linesOf, phaseOf, titleOf } from './tradeTexts';

const PICTURES = { success, failure, unknown };

/** Milliseconds after which a result has been read. */
const READING = 1000;
/** Nobody has to wait longer for an answer. */
const LONGEST_HOLD = 3000;

/** How much of the result is there. */
function resultOf({ outcomes }: Trade): 'none' | 'part' | 'whole' {
  const isAnswered = Object.values(outcomes).map(
    ({ state }) => state !== 'waiting' && state !== 'unknown',
  );
  if (isAnswered.every(Boolean)) return 'whole';
  return isAnswered.some(Boolean) ? 'part' : 'none';
}

/** Shows what becomes of the latest trade. Mounted once for the whole app. */
export function TradeResultSheet() {
  const trade = useObservable(latestTrade);
  return (
    <SheetCore
      isOpen={Boolean(trade?.isShown)}
      onDismiss={closeResultSheet}
      hostName="message"
      isBackdropPressable={false}
    >
      {trade && <TradeResult key={Object.keys(trade.outcomes)[0]} trade={trade} />}
    </SheetCore>
  );
}

function TradeResult({ trade }: { trade: Trade }) {
  const { t } = useTranslation(['order', 'common']);
  const { bottom } = useSafeAreaInsets();
  const result = resultOf(trade);
  const [read, setRead] = useState<typeof result>();
  useEffect(() => {
    const timer = setTimeout(() => setRead(result), result === 'none' ? LONGEST_HOLD : READING);
    return () => clearTimeout(timer);
  }, [result]);

  const phase = phaseOf(trade);
  const title = titleOf(trade, t);
  const lines = linesOf(trade, t);
  useAnnouncement([title, ...lines].join('. '));
  const isDisabled = read !== result;

  return (
    <View className="items-center px-4 pt-8" style={{ paddingBottom: Math.max(bottom, 12) }}>
      <View className="size-20 items-center justify-center">
        {phase === 'waiting' ? (
          <Spinner size={48} />
        ) : (
          <Image source={PICTURES[phase]} className="size-20" />
        )}
      </View>
      <View aria-live="polite">
        {title ? (
          <Text role="heading" className="pt-4 text-center text-xl font-medium text-text-900">
            {title}
          </Text>
        ) : null}
        {/* Of one height, unless the text is large, so that the button stays in its place. */}
        <View className="min-h-[88px] justify-center gap-1 py-0.5">
          {lines.map((line) => (
            <Text key={line} numberOfLines={3} className="text-center text-sm text-text-700">
              {line}
            </Text>
          ))}
        </View>
      </View>
      <Button
        disabled={isDisabled}
        onPress={closeResultSheet}
        className={isDisabled ? 'w-full opacity-30' : 'w-full'}
      >
        <ButtonText>{t('tradeMessage.confirm')}</ButtonText>
      </Button>
    </View>
  );
}
