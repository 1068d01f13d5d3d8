import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { stopQelCopy, type SmartCopySubscription } from '@/core/api/smartCopyCopiesApi';
import { Toast } from '@/core/toast';
import type { Numeric } from '@/core/trading/types';
import { FundPasswordField, type FundPasswordRef } from '@/shared/funding/FundPasswordField';

import { announceCopyChange, isWhole, tellCopyFailure } from './fundPassword';

interface StopCopyProps {
  copy: SmartCopySubscription;
  isOpen: boolean;
  onClose: () => void;
  /** Hears how many dollars will come back. */
  onStopped: (returned: Numeric) => void;
  /** Loads anew what shows whether the copy has ended, when no answer tells it. */
  renew: () => unknown;
}

/** Ends a copy. Each opening needs one of its own. */
export function StopCopy({ copy, isOpen, onClose, onStopped, renew }: StopCopyProps) {
  const { t } = useTranslation('qelMyCopy');
  const { t: security } = useTranslation('securityCenter');
  const field = useRef<FundPasswordRef>(null);
  const { values, set, submit, isBusy } = useForm({
    initial: { password: '' },
    submit: ({ password }) =>
      announceCopyChange(stopQelCopy({ fund_password: password, uuid: copy.uuid })),
    onDone({ data }) {
      onClose();
      onStopped(data.return_amount);
    },
    onMissed: ({ data }) =>
      Toast.success(
        t('stopCopySuccessText', { name: copy.strategy_name, returnAmount: data.return_amount }),
      ),
    onFailure: (failure) =>
      tellCopyFailure(failure, () => {
        onClose();
        renew();
      }),
  });
  return (
    <FormSheet
      isOpen={isOpen}
      onClose={() => !isBusy && onClose()}
      title={security('securityVerification.title')}
      subtitle={copy.strategy_name}
    >
      <SheetForm
        submitText={t('confirm')}
        isBusy={isBusy}
        onSubmit={() => {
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
