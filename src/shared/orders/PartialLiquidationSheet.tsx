import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { SubtractPlus } from '@/components/forms/DecimalStepper';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { pairOrDash } from '@/core/format/orDash';
import { OPEN_OPERATE } from '@/core/trading/constants';
import { lotDigits } from '@/core/trading/lots';
import { getBuySellType } from '@/core/trading/orderTexts';

import { ChangeSheet } from './ChangeSheet';
import { readBasis } from './levelBasis';
import { LevelFields } from './LevelFields';
import { findLevelChange } from './levels';
import type { OneOrderProps } from './orderSheets';
import { SentLots } from './SentLots';
import { LotsText } from './UnitBox';
import { useOrderChange } from './useOrderChange';
import { useOrderDigits } from './useOrderDigits';
import { usePartialClose } from './usePartialClose';
import { useSymbolInfo } from './useSymbolInfo';

const TABS = [OPEN_OPERATE.SLTP, OPEN_OPERATE.PART_CLOSE];

/** Changes the levels of a position, or closes a part of it. */
export function PartialLiquidationSheet(sheet: OneOrderProps<'change'>) {
  const { order, source, operate } = sheet;
  const { t } = useTranslation('order', { keyPrefix: 'partialLiquidation' });
  const [tab, setTab] = useState(operate);
  const info = useSymbolInfo(order.SYMBOL);
  const rules = {
    symbol: order.SYMBOL,
    source,
    side: getBuySellType(order.CMD),
    digits: useOrderDigits(order, source, info),
    stopLevel: Number(info?.stop_level) || 0,
  };
  const change = useOrderChange(sheet, (levels) =>
    findLevelChange(levels, order, readBasis(rules)),
  );
  const part = usePartialClose(sheet, info);
  const isClosing = tab === OPEN_OPERATE.PART_CLOSE;

  return (
    <ChangeSheet
      sheet={sheet}
      button={{
        text: t('confirm'),
        // A part may be closed while an earlier sheet still changes the levels.
        isBusy: (isClosing ? change.isSending : change.isBusy) || part.isBusy,
        onPress: isClosing ? part.close : change.submit,
      }}
    >
      <View className="mx-3 mt-3 gap-4">
        <SegmentedControl
          values={[t('tpSl'), t('partialClose')]}
          selectedIndex={TABS.indexOf(tab)}
          onChange={(index) => setTab(TABS[index] ?? tab)}
        />
        <View className="min-h-60">
          {isClosing ? (
            <View className="gap-1.5">
              <View className="flex-row gap-2">
                <View className="flex-1">
                  <SubtractPlus
                    aria-label={t('lots')}
                    value={part.lots}
                    digits={lotDigits(part.step)}
                    step={part.step}
                    min={part.min}
                    max={part.max}
                    hasError={part.lots === ''}
                    onChange={(lots, _direction, text) => part.enter(lots, text)}
                  />
                </View>
                <LotsText />
              </View>
              <Text className="text-xs text-text-500">
                {`${part.min} - ${pairOrDash(order.VOLUME, t('lot'))}`}
              </Text>
              <SentLots position={order} />
            </View>
          ) : (
            <LevelFields levels={change.values} onChange={change.set} rules={rules} order={order} />
          )}
        </View>
      </View>
    </ChangeSheet>
  );
}
