/*
 * Draws one record of moved money as a card: its type and status on top, and below them a
 * pressable part with both sides, the amount and the balance. The texts come from
 * `describeMovement`, which `useMovement` supplies with the translator and the id of the signed-in
 * member. That hook, the status badge and the line from side to side are exported as well, so
 * another view of a record can word and colour it the same way.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';
import { DashedDivider } from '@/components/widgets/DashedDivider';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import { withColon } from '@/core/format/withColon';
import type { MoneyChangeRecord } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

import { describeMovement, type MovementScope } from './movementTexts';

/**
 * Reads the member from the store, so it must be called while a component below the store's
 * provider renders. The texts are worked out anew on each render and follow a change of language
 * or member.
 */
export function useMovement(record: MoneyChangeRecord, scope: MovementScope) {
  // The first namespace is the default one; keys of the second need the prefix `common:`.
  const { t } = useTranslation(['assetsPandect', 'common']);
  return describeMovement(record, { scope, memberId: useAppSelector(selectUserId), t });
}

export function MovementStatus({ record }: { record: MoneyChangeRecord }) {
  // `reject` is shown as an error and `finish` as a success; any other status falls back to the
  // tone of a warning.
  const tone = { reject: 'error', finish: 'success' }[record.status] ?? 'warning';
  // The cast is needed because the lookup yields a plain string, while the badge takes certain
  // tones.
  return <StatusBadge text={record.status_trans} tone={tone as 'error' | 'success' | 'warning'} />;
}

/** From one side to the other. */
export function MovementWay({ texts, className }: { texts: [string, string]; className: string }) {
  // The class goes to the arrow as well as to both texts, so they share one colour. In
  // right-to-left languages the row runs the other way, and the arrow is mirrored to keep pointing
  // from the first text to the second.
  return (
    <View className="max-w-full flex-row flex-wrap items-center gap-1">
      <Text className={className}>{texts[0]}</Text>
      <Icon name="right" size={10} className={cn(className, 'rtl:-scale-x-100')} />
      <Text className={className}>{texts[1]}</Text>
    </View>
  );
}

interface MovementCardProps {
  /**
   * Handed back whole to `onPress`, so one handler can serve all cards of a list.
   */
  record: MoneyChangeRecord;
  /**
   * Passed on to `describeMovement`, whose wording may depend on it.
   */
  scope: MovementScope;
  /** Opens the details. */
  onPress: (record: MoneyChangeRecord) => void;
}

/** A deposit, withdrawal, transfer or the like in a list of them. */
export function MovementCard({ record, scope, onPress }: MovementCardProps) {
  const { t } = useTranslation('assetsPandect');
  // Each side has two texts: `account` for the upper line and `flow` for the lower. `amount` and
  // `balance` are put on screen as they come, so their format is decided in `describeMovement`.
  const { from, to, amount, balance } = useMovement(record, scope);
  // The press area begins below the divider; touching the type or the status does not open the
  // details.
  return (
    <Card className="gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="shrink text-sm font-semibold text-text-900">{record.type_txt_trans}</Text>
        <MovementStatus record={record} />
      </View>
      <DashedDivider />
      <Pressable
        role="button"
        onPress={() => onPress(record)}
        className="flex-row items-center gap-2 active:opacity-60"
      >
        <View className="flex-1 gap-1">
          <MovementWay texts={[from.account, to.account]} className="text-xs text-text-900" />
          <View className="flex-row flex-wrap gap-1">
            <Text className="text-xs text-text-500">{withColon(t('list.fundFlow'))}</Text>
            <MovementWay texts={[from.flow, to.flow]} className="text-xs text-text-500" />
          </View>
        </View>
        <View className="max-w-[50%] shrink-0 items-end gap-1">
          <Text className="text-end text-sm font-semibold text-text-900">{amount}</Text>
          <Text className="text-end text-xs text-text-500">
            {`${t('list.balance')}：${balance}`}
          </Text>
        </View>
        <Icon name="Arrow-Right" size={14} className="text-text-500 rtl:-scale-x-100" />
      </Pressable>
    </Card>
  );
}
