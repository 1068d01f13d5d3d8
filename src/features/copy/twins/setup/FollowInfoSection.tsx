/*
 * Edits the direction and the multiplier of a copy. It keeps no state: each control reports a
 * partial form through `onChange`, and the new values return as props. The stepper and the quick
 * buttons write the same `times`, so a quick amount is added to whatever stands in the stepper.
 */
import { Decimal } from 'decimal.js';
import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { SubtractPlus, type SubtractPlusRef } from '@/components/forms/DecimalStepper';
import type { FieldError } from '@/components/forms/useFieldErrors';
import { Button, ButtonText } from '@/components/ui/Button';
import { SegmentedControl } from '@/components/ui/SegmentedControl';

import { LEAST_TIMES, type CopyForm } from './copyForm';
import { SetupSection } from './SetupSection';

/**
 * The order is that of the segments. An index is turned into a direction and back through this
 * array, so labels and values can't drift apart.
 */
const DIRECTIONS = ['positive', 'reverse'] as const;

/** How far the buttons go; more can be typed. */
const BUTTONS_END = 999;

/**
 * Each key also names the translation of its button, and the order here is the order on screen.
 */
const QUICK = { add005: 0.05, add050: 0.5, add500: 5 } as const;

interface FollowInfoSectionProps {
  /** Settles a multiplier that is being typed. */
  multiplier: Ref<SubtractPlusRef>;
  form: Pick<CopyForm, 'direction' | 'times'>;
  onChange: (part: Partial<CopyForm>) => void;
  error?: FieldError;
}

/** Whether orders are copied as they are or turned round, and how large. */
export function FollowInfoSection({ multiplier, form, onChange, error }: FollowInfoSectionProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'followInfo' });
  const { direction, times } = form;
  // Decimal keeps the sum exact: 0.1 and 0.05 give 0.15, where plain numbers give
  // 0.15000000000000002. An empty multiplier counts as 0, so the first press of the smallest
  // button yields 0.05. The sum stops at the buttons' end: 997 and 5 give 999, not 1002.
  const add = (more: number) =>
    onChange({ times: Decimal.min(new Decimal(times || 0).plus(more), BUTTONS_END).toNumber() });
  return (
    <SetupSection title={t('title')} error={error}>
      <SegmentedControl
        values={DIRECTIONS.map((name) => t(`tabs.${name}`))}
        selectedIndex={DIRECTIONS.indexOf(direction)}
        onChange={(index) => onChange({ direction: DIRECTIONS[index]! })}
        className="mb-3"
      />
      <View className="flex-row items-center gap-3">
        <Text className="max-w-[40%] text-sm text-text-900">{t('multiplier.label')}</Text>
        <View className="flex-1">
          <SubtractPlus
            ref={multiplier}
            aria-label={t('multiplier.label')}
            placeholder={t('multiplier.placeholder')}
            value={times}
            min={LEAST_TIMES}
            stepMax={BUTTONS_END}
            onChange={(times) => onChange({ times })}
            hasError={Boolean(error)}
          />
        </View>
      </View>
      <View className="mt-2 flex-row flex-wrap items-center justify-between gap-2">
        <Text className="shrink text-xs text-text-500">{t('multiplier.minInfo')}</Text>
        <View className="flex-row gap-2">
          {(Object.keys(QUICK) as (keyof typeof QUICK)[]).map((name) => (
            <Button
              key={name}
              variant="outline"
              className="h-8 px-2"
              onPress={() => add(QUICK[name])}
            >
              <ButtonText className="text-xs">{t(`multiplier.quickAdd.${name}`)}</ButtonText>
            </Button>
          ))}
        </View>
      </View>
    </SetupSection>
  );
}
