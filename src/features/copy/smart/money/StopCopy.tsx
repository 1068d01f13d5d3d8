/*
 * Asks for the fund password and ends a copy with it. The form's submit runs the request through
 * change, whose onDone notes the returned amount and renews the copies; the form's own onDone then
 * closes the sheet and passes the amount on.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { stopQelCopy, type SmartCopySubscription } from '@/core/api/smartCopyCopiesApi';
import type { Numeric } from '@/core/trading/types';
import { useRecordChange } from '@/shared/changes/useRecordChange';
import { FundPasswordField, type FundPasswordRef } from '@/shared/funding/FundPasswordField';

import { isWhole } from '../../pieces/money/fundPassword';

import { renewCopies } from './useCopyMoney';

interface StopCopyProps {
  copy: SmartCopySubscription;
  isOpen: boolean;
  onClose: () => void;
  /** Hears how many dollars will come back. */
  onStopped: (returned: Numeric | undefined) => void;
}

/** Ends a copy. Each opening needs one of its own. */
export function StopCopy({ copy, isOpen, onClose, onStopped }: StopCopyProps) {
  const { t } = useTranslation('qelMyCopy');
  const { t: security } = useTranslation('securityCenter');
  const field = useRef<FundPasswordRef>(null);
  // Money on its way into the copy keeps nobody from ending it.
  const { isChanging, change } = useRecordChange('smartCopyEnd');
  const { uuid, strategy_name: name } = copy;
  // The form rests on the same uuid that change is given below, so a sheet opened again while a
  // stop is under way knows of it.
  const { values, set, submit, isBusy } = useForm({
    initial: { password: '' },
    isResting: isChanging(uuid),
    async submit({ password }) {
      // The reply is heard in a handler, while the result of change is used only as a yes or no.
      // This variable carries the amount from one to the other.
      let returnAmount: Numeric | undefined;
      const isStopped = await change(uuid, {
        about: [t('stopCopy'), name],
        send: () => stopQelCopy({ fund_password: password, uuid }),
        missedText: (reply) =>
          t('stopCopySuccessText', { name, returnAmount: reply?.data.return_amount ?? '-' }),
        place: t('myCopy'),
        onDone(reply) {
          returnAmount = reply?.data.return_amount;
          renewCopies();
        },
        // The stop may have taken effect all the same, so the sheet closes and the copies are read
        // anew, with no amount reported.
        onUnanswered() {
          onClose();
          renewCopies();
        },
      });
      // A success gives an object even when the amount is missing, which keeps an unknown amount
      // apart from a failed stop.
      return isStopped && { returnAmount };
    },
    onDone({ returnAmount }) {
      onClose();
      onStopped(returnAmount);
    },
  });
  return (
    <FormSheet
      isOpen={isOpen}
      onClose={onClose}
      title={security('securityVerification.title')}
      subtitle={name}
    >
      <SheetForm
        submitText={t('confirm')}
        isBusy={isBusy}
        onSubmit={() => {
          // An incomplete password never reaches the server. The error is set on the field through
          // its ref.
          if (isWhole(values.password)) submit();
          else field.current?.setError(t('inputFundPassword'));
        }}
      >
        <FundPasswordField
          ref={field}
          title={t('fundPassword')}
          onChange={(password) => set({ password })}
          onComplete={() => void field.current?.check()}
        />
      </SheetForm>
    </FormSheet>
  );
}
