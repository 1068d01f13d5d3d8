import { useTranslation } from 'react-i18next';

import type { PayoutKind, WithdrawAccount } from '@/core/api/fundingApi';
import { useVerifiedRequest } from '@/shared/funding/useVerifiedRequest';

/** Changes a payout account, or adds one: of each kind one at a time. */
export function usePayoutChange(kind: PayoutKind, account: WithdrawAccount | undefined) {
  const { t } = useTranslation('depositType');
  const request = useVerifiedRequest('withdraw_address', 'payoutAccount', { subject: account?.id });
  const id = account?.id ?? kind;
  return {
    isSending: request.isBusy,
    isBusy: request.isBusy || request.isChanging(id),
    verification: request.verification,
    save: (change: Parameters<typeof request.start>[1]): void =>
      request.start(id, { unanswered: t('messages.noAnswer'), ...change }),
  };
}
