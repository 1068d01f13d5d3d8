/*
 * Collects a rating and an optional suggestion in a sheet and closes the work order with them. The
 * shared hook holds the values and runs the sending, while this component supplies the initial
 * values, the request and the success text.
 */
import { useTranslation } from 'react-i18next';

import { Textarea } from '@/components/forms/Textarea';
import { FormSection } from '@/components/page/FormSection';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { closeWorkOrder } from '@/core/api/workOrderApi';

import { EvaluationFaces } from './EvaluationFaces';
import { useWorkOrderSheet, type WorkOrderSheetProps } from './useWorkOrderSheet';
import { NO_EVALUATION } from './workOrderLooks';

/** Closes a work order, with the member's opinion of the service. */
export function WorkOrderCloseSheet(props: WorkOrderSheetProps) {
  // The prefix makes t('title') read closeSheet.title, so the keys below are relative.
  const { t } = useTranslation('workOrderCenter', { keyPrefix: 'closeSheet' });
  const { sheet, values, set, isBusy, submit } = useWorkOrderSheet(props, {
    initial: { evaluate_type: NO_EVALUATION, evaluate_content: '' },
    // The form's field names are also those of the request, since the values are spread into it
    // unchanged. Renaming a field here changes what is sent.
    send: (evaluation) => closeWorkOrder({ id: props.id, ...evaluation }),
    success: t('success'),
  });

  return (
    <FormSheet {...sheet} title={t('title')} subtitle={t('subtitle')}>
      <SheetForm submitText={t('submit')} isBusy={isBusy} isKeyboardDragged onSubmit={submit}>
        <EvaluationFaces
          value={values.evaluate_type}
          onChange={(evaluate_type) => set({ evaluate_type })}
        />
        <FormSection title={t('suggestion')}>
          <Textarea
            aria-label={t('suggestion')}
            placeholder={t('placeholder')}
            value={values.evaluate_content}
            onChangeText={(evaluate_content) => set({ evaluate_content })}
            style={{ height: 120 }}
          />
        </FormSection>
      </SheetForm>
    </FormSheet>
  );
}
