import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { SubtractPlus } from '@/components/forms/DecimalStepper';
import { Select, type SelectRef } from '@/components/forms/Select';
import { Icon } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { POINT_TYPE, type PointType } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import { calcPoint } from '@/core/trading/stops';
import type { Numeric } from '@/core/trading/types';

import { readBasis, useLevelBasis, type LevelRules } from './levelBasis';
import {
  boundOf,
  isAbove,
  isFarEnough,
  moveLevel,
  priceAt,
  startLevel,
  type Level,
  type LevelKind,
} from './levels';
import { PointButtons } from './PointButtons';

/** Milliseconds without a change until a level is judged, so that nobody is told off while typing. */
const PAUSE = 300;

interface LevelEditorProps {
  kind: LevelKind;
  name: string;
  /** Held by the owner; the editor gives it its start whenever it is shown. */
  level: Level;
  onChange: (level: Level) => void;
  rules: LevelRules;
  /** The level that the order has, 0 for none. A new order has not even that. */
  held?: Numeric;
}

/** Sets a take profit or a stop loss, as a price or as a distance in points. */
export function LevelEditor({ kind, name, level, onChange, rules, held }: LevelEditorProps) {
  const { t } = useTranslation('trade');
  const basis = useLevelBasis(rules);
  const units = useRef<SelectRef>(null);
  const { value, unit } = level;
  const isPrice = unit === POINT_TYPE.PRICE;

  const [judged, setJudged] = useState<Level>();
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  function change(next: Level, delay = 0) {
    onChange(next);
    clearTimeout(pause.current);
    pause.current = setTimeout(() => setJudged(next), delay);
  }

  const begun = useRef<Level>(undefined);
  function start(unit: PointType) {
    begun.current = startLevel(kind, unit, readBasis(rules), held);
    onChange(begun.current);
  }
  // What the member has entered stays when the order's own level changes; what they have not touched
  // must not undo that change.
  const follow = useEffectEvent(() => {
    if (!begun.current || begun.current === level) start(unit);
  });
  useLayoutEffect(() => follow(), [held]);

  function chooseUnit(unit: PointType) {
    start(unit);
    clearTimeout(pause.current);
    setJudged(undefined);
  }

  function enter(entered: number | '', isStep: boolean, text: string) {
    // Where there is no level yet, the first step leads to one that makes sense.
    const proposed =
      isStep && !Number(value) && startLevel(kind, unit, readBasis(rules), undefined);
    const number = entered === '' && text !== '' ? NaN : entered;
    change({ unit, value: (proposed && Number(proposed.value)) || number }, PAUSE);
  }

  const options = [
    { label: t('price'), value: POINT_TYPE.PRICE },
    { label: t('point'), value: POINT_TYPE.POINT },
  ];
  const price = (amount: Numeric | undefined) => formatAmount(amount, rules.digits);
  const hint = isPrice
    ? `${held === undefined ? `${name} ` : ''}${isAbove(kind, basis) ? '≥' : '≤'} ${price(boundOf(kind, basis))}`
    : `> ${formatAmount(rules.stopLevel)}${t('pointUnit')}, ${kind === 'takeProfit' ? 'TP = ' : 'SL='}${price(priceAt(kind, basis, value || 0))}`;

  return (
    <View className="gap-1.5">
      <View className="flex-row gap-2">
        <View className="flex-1">
          <SubtractPlus
            aria-label={name}
            value={Number.isNaN(value) ? '' : value}
            digits={isPrice ? rules.digits : 0}
            step={isPrice ? calcPoint(rules.digits) : 1}
            hasError={judged && !isFarEnough(kind, judged, basis)}
            onChange={(entered, direction, text) => enter(entered, Boolean(direction), text)}
          />
        </View>
        <Select
          ref={units}
          options={options}
          value={unit}
          title={t('type')}
          onChange={({ value }) => chooseUnit(value)}
        >
          <PricePoint text={t(unit)} />
        </Select>
      </View>
      <Pressable accessible={false} tabIndex={-1} onPress={() => units.current?.open()}>
        <PointButtons
          hint={hint}
          current={isPrice ? price(value) : String(value)}
          textOf={(points) =>
            `${isPrice && !isAbove(kind, basis) ? '-' : '+'}${points}${t('pointUnit')}`
          }
          onPress={(points) => change(moveLevel(kind, level, readBasis(rules), points))}
        />
      </Pressable>
    </View>
  );
}

/** The unit of a level, which opens the list of units. */
const PricePoint = ({ text }: { text: string }) => (
  <View className="h-10 min-w-20 flex-row items-center justify-between gap-1 rounded-lg border border-border-100 bg-background-0 px-2">
    <Text maxFontSizeMultiplier={CONTROL_TEXT_SCALE} className="text-sm text-text-900">
      {text}
    </Text>
    <Icon name="Arrow-down" size={16} className="text-text-500" />
  </View>
);
