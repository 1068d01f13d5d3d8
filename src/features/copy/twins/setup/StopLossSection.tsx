/*
 * Edits two optional limits in money, one for gain and one for loss. `StopLossSection` ties each
 * to its own pair of form fields, and `Limit` draws a switch with an amount field that is present
 * while the switch is on. Nothing is stored here: switching and typing each report one field
 * through `onChange`.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { FilteredField } from '@/components/forms/FilteredField';
import { MySwitch } from '@/components/forms/MySwitch';
import { useDecimalText } from '@/components/forms/useDecimalText';
import type { FieldError } from '@/components/forms/useFieldErrors';
import { cn } from '@/components/ui/cn';
import { Input } from '@/components/ui/Input';
import { useRevealedMessage } from '@/components/ui/reveal';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';

import type { CopyForm } from './copyForm';
import { SetupSection } from './SetupSection';

interface StopLossSectionProps {
  /**
   * A flag and an amount are separate fields, so switching a limit off leaves its amount alone. A
   * typed "100" is back in the field when the limit is switched on again.
   */
  form: Pick<CopyForm, 'hasTakeProfit' | 'takeProfit' | 'hasStopLoss' | 'stopLoss'>;
  onChange: (part: Partial<CopyForm>) => void;
  /**
   * Each error goes to its own limit, so the surrounding section gets none and the message stands
   * right below the amount it concerns.
   */
  errors: { takeProfit?: FieldError; stopLoss?: FieldError };
}

/** The gain and the loss in money at which the copy ends. */
export function StopLossSection({ form, onChange, errors }: StopLossSectionProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'stopLoss' });
  return (
    <SetupSection title={t('title')}>
      <View className="gap-3">
        <Limit
          label={t('tpAmount.label')}
          placeholder={t('tpAmount.placeholder')}
          isOn={form.hasTakeProfit}
          onToggle={(hasTakeProfit) => onChange({ hasTakeProfit })}
          amount={form.takeProfit}
          onType={(takeProfit) => onChange({ takeProfit })}
          error={errors.takeProfit}
        />
        <Limit
          label={t('slAmount.label')}
          placeholder={t('slAmount.placeholder')}
          isOn={form.hasStopLoss}
          onToggle={(hasStopLoss) => onChange({ hasStopLoss })}
          amount={form.stopLoss}
          onType={(stopLoss) => onChange({ stopLoss })}
          error={errors.stopLoss}
        />
      </View>
    </SetupSection>
  );
}

interface LimitProps {
  label: string;
  placeholder: string;
  isOn: boolean;
  onToggle: (isOn: boolean) => void;
  /**
   * Kept as text, so that what is being typed, such as "1.", need not be a finished number.
   */
  amount: string;
  onType: (amount: string) => void;
  error?: FieldError;
}

/**
 * The outer view carries the ref for revealing an error. `collapsable={false}` keeps Android from
 * flattening that view away, which would leave the ref without a native view to find.
 */
function Limit({ label, placeholder, isOn, onToggle, amount, onType, error }: LimitProps) {
  // Used without a key prefix, unlike in the section above, so the currency is looked up by its
  // full key.
  const { t } = useTranslation('originDetail');
  // Called even while the limit is off, since hooks must run in the same order at every render.
  // Its result is spread onto the field and links the typed text to `amount` and `onType`.
  const text = useDecimalText({ value: amount, onChangeText: onType });
  return (
    <View ref={useRevealedMessage(error)} collapsable={false} className="gap-2">
      <MySwitch value={isOn} onValueChange={onToggle} label={label} />
      {isOn && (
        <Input className={cn('h-11', error && 'border-error-500')}>
          <FilteredField
            {...text}
            keyboardType="decimal-pad"
            placeholder={placeholder}
            aria-label={label}
          />
          <Text className="pe-3 text-sm text-text-500">{t('stopLoss.currency')}</Text>
        </Input>
      )}
      <ErrorMessage error={error?.text} />
    </View>
  );
}
