import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { findTransferReceiver, type TransferReceiver } from '@/core/api/transferApi';
import { toExactText } from '@/core/format/searchText';
import { failureMessage, isLoginExpired, isUnanswered } from '@/core/http/envelope';
import { i18n } from '@/core/i18n';
import { isEmailAddress } from '@/shared/security/emailAddress';

interface Found {
  receiver?: TransferReceiver;
  /** Why there is none. */
  refusal?: string;
}

async function find(account: string, email: string): Promise<{ data: Found }> {
  let reason: string | undefined;
  try {
    const { data } = await findTransferReceiver({ account, email });
    if (data?.loginid) return { data: { receiver: data } };
  } catch (failure) {
    if (isUnanswered(failure) || isLoginExpired(failure)) throw failure;
    reason = failureMessage(failure);
  }
  return { data: { refusal: reason ?? i18n.t('transfer:transfer.errors.buildParamsFailed') } };
}

/** The account of another member that the texts name. It counts for these texts alone. */
export function useReceiver(typed: string, email: string) {
  const account = toExactText(typed);
  const [isTyping, setTyping] = useState(false);
  const isComplete = !isTyping && account !== '' && isEmailAddress(email);
  const { data, status, reload } = useLoaded(isComplete ? [account, email] : null, (texts) =>
    find(...texts),
  );
  const found = status === 'idle' ? data : undefined;
  return {
    ...found,
    isLooking: status === 'loading',
    /** Nobody is known, and asking again may help. */
    hasFailed: status === 'failed' || found?.refusal !== undefined,
    reload,
    /** Nobody is looked up before the member has left the fields. */
    setTyping,
  };
}
