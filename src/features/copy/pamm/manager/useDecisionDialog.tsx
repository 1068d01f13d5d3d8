import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { TextBox } from '@/components/forms/Field';
import { useForm } from '@/components/forms/useForm';
import type { PagedListResult } from '@/components/lists/usePagedList';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import type { PammReviewRecord } from '@/core/api/pammManagerApi';

import { useOpenedRow } from '../../pieces/useOpenedRow';

import type { Decision } from './applications';
import type { Decisions } from './useDecisions';

const REASON_LENGTH = 255;

/** Asks the manager once more before an application is decided, and for the reason of a rejection. */
export function useDecisionDialog(
  list: PagedListResult<PammReviewRecord>,
  { isDeciding, decide }: Decisions,
) {
  const { t } = useTranslation('pamm', { keyPrefix: 'reviewList' });
  const { row: application, isOpen, open, close } = useOpenedRow(list);
  const [verdict, setVerdict] = useState<Decision['verdict']>('approved');
  const isRejection = verdict === 'rejected';

  const form = useForm({
    initial: { reason: '' },
    check: ({ reason }) =>
      isRejection && !reason.trim() ? { reason: t('messages.rejectReasonRequired') } : {},
    async submit({ reason }) {
      if (!application) return;
      const decision = isRejection ? { verdict, reason } : { verdict };
      // The form is free at once: another application can be decided before the answer comes.
      void decide(application, decision).then((isDone) => isDone && close());
    },
  });
  const { error, ...field } = form.field('reason');

  return {
    open(application: PammReviewRecord, verdict: Decision['verdict']): void {
      form.reset();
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
        onConfirm={form.submit}
      >
        {isRejection && (
          <View className="mt-3">
            <TextBox
              aria-label={t('dialogs.rejectReason')}
              placeholder={t('dialogs.rejectReason')}
              maxLength={REASON_LENGTH}
              error={error}
              {...field}
            />
            <ErrorMessage error={error?.text} />
          </View>
        )}
      </ActionsheetSuccess>
    ),
  };
}
