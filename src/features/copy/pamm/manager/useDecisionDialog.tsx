import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { TextBox } from '@/components/forms/Field';
import { useFieldErrors } from '@/components/forms/useFieldErrors';
import type { PagedListResult } from '@/components/lists/usePagedList';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import type { PammReviewRecord } from '@/core/api/pammManagerApi';

import { useOpenedRow } from '../../pieces/useOpenedRow';

import type { Decision } from './reviews';
import type { Decisions } from './useDecisions';

const REASON_LENGTH = 255;

/** Asks the manager once more before an application is decided, and for the reason of a rejection. */
export function useDecisionDialog(
  list: PagedListResult<PammReviewRecord>,
  { isDeciding, outcomeOf, decide }: Decisions,
) {
  const { t } = useTranslation('pamm', { keyPrefix: 'reviewList' });
  const { row: application, isOpen, open, close } = useOpenedRow(list, outcomeOf);
  const [verdict, setVerdict] = useState<Decision['verdict']>('approved');
  const isRejection = verdict === 'rejected';

  const [reason, setReason] = useState('');
  const { errors, show } = useFieldErrors<'reason'>();

  function confirm(): void {
    if (isRejection && !reason.trim()) {
      return show('reason', t('messages.rejectReasonRequired'));
    }
    if (!application) return;
    const decision = isRejection ? { verdict, reason } : { verdict };
    void decide(application, decision).then((isDone) => isDone && close());
  }

  return {
    open(application: PammReviewRecord, verdict: Decision['verdict']): void {
      setReason('');
      show('reason');
      setVerdict(verdict);
      open(application);
    },
    view: (
      <ActionsheetSuccess
        isOpen={isOpen}
        title={t('dialogs.investmentReview')}
        label={t(isRejection ? 'dialogs.confirmReject' : 'dialogs.confirmAgree')}
        rightButtonLoading={application && isDeciding(application)}
        onCancel={close}
        onConfirm={confirm}
      >
        {isRejection && (
          <View className="mt-3">
            <TextBox
              aria-label={t('dialogs.rejectReason')}
              placeholder={t('dialogs.rejectReason')}
              maxLength={REASON_LENGTH}
              error={errors.reason}
              value={reason}
              onChangeText={setReason}
              onFocus={() => show('reason')}
            />
            <ErrorMessage error={errors.reason?.text} />
          </View>
        )}
      </ActionsheetSuccess>
    ),
  };
}
