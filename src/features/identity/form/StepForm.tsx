/*
 * Lays out the fillable fields of the step in front and, where the step asks for it, one box that
 * confirms its agreements. StepSections decides the grouping, while renderField sends a
 * shareholder list to Shareholders and other fields to StepField. All of them read from and write
 * to the same form state, which the caller owns.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';
import { covered } from '@/platform/covered';

import { asksToAgree, fieldsOf, isAgreement, isShareholderList } from '../stepFields';
import { StepSections } from '../StepSections';

import { isConsent } from './formValues';
import { CheckboxSelf } from './inputs/CheckboxGroup';
import { Shareholders } from './Shareholders';
import { StepField } from './StepField';
import { StoredSignature } from './StoredSignature';
import { inputAt, type StepFormState } from './useStepForm';

/** The cards in which the step in front is filled in. */
export function StepForm({ form }: { form: StepFormState }) {
  const { step } = form.access;
  // While the form waits, the inputs stay mounted but take no touches and are dimmed.
  return (
    // Another step begins with inputs of its own.
    <View
      key={step?.id}
      pointerEvents={form.isWaiting ? 'none' : 'auto'}
      {...covered(form.isWaiting)}
      className={cn('gap-3', form.isWaiting && 'opacity-60')}
    >
      <StepSections
        step={step}
        renderField={(item) =>
          isShareholderList(item) ? (
            <Shareholders key={item.field} form={form} />
          ) : (
            <StepField
              key={item.field}
              form={form.access}
              item={item}
              {...inputAt(form, item.field)}
            />
          )
        }
      />
      {asksToAgree(step) && <ConfirmAll form={form} />}
    </View>
  );
}

/** One tick confirms all agreements of the step. */
function ConfirmAll({ form: { access, values, agree } }: { form: StepFormState }) {
  const { t } = useTranslation('kyc');
  // The tick is derived from the single consents. With one of two agreements confirmed the box is
  // empty, and a press calls agree(true); with both confirmed it calls agree(false). An empty list
  // would count as confirmed.
  const isConfirmed = fieldsOf(access.step)
    .filter(isAgreement)
    .every(({ field }) => isConsent(values[field]));
  return (
    <Card size="sm">
      <CheckboxSelf
        label={t('archive.agrementTips')}
        labelClassName="text-xs leading-5 font-light"
        isChecked={isConfirmed}
        onPress={() => agree(!isConfirmed)}
      />
      <StoredSignature />
    </Card>
  );
}
