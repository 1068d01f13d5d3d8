import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { OpenOrderRecord } from '@/core/trading/types';

import type { LevelRules } from './levelBasis';
import { LevelEditor } from './LevelEditor';
import type { LevelKind, Levels } from './levels';

interface LevelFieldsProps {
  levels: Levels;
  /** Told of one of them at a time. */
  onChange: (changed: Partial<Levels>) => void;
  rules: LevelRules;
  /** The order whose levels change; without it they are those of a new one. */
  order?: Pick<OpenOrderRecord, 'TP' | 'SL'>;
}

/** The take profit and the stop loss of an order. */
export function LevelFields({ levels, onChange, rules, order }: LevelFieldsProps) {
  const { t } = useTranslation(['trade', 'order']);
  const field = (kind: LevelKind, held: OpenOrderRecord['TP'] | undefined) => {
    // As the card calls it that led here.
    const name = t(order ? `order:${kind}` : kind);
    return (
      <View className="gap-1.5">
        {order && <Text className="text-xs text-text-700">{name}</Text>}
        <LevelEditor
          kind={kind}
          name={name}
          level={levels[kind]}
          onChange={(level) => onChange({ [kind]: level })}
          rules={rules}
          held={order && (held || 0)}
        />
      </View>
    );
  };
  return (
    <View className="gap-4">
      {field('takeProfit', order?.TP)}
      {field('stopLoss', order?.SL)}
    </View>
  );
}
