import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { findTransferReceiver, type TransferReceiver } from '@/core/api/transferApi';
import { isEnvelope } from '@/core/http/envelope';
import { isEmailAddress } from '@/shared/security/emailAddress';

interface Found {
  receiver?: TransferReceiver;
  /** Why there is none. */
  refusal?: string;
}

async function find(account: string, email: string): Promise<{ data: Found }> {
  try {
    return { data: { receiver: (await findTransferReceiver({ account, email })).data } };
  } catch (failure) {
    if (!isEnvelope(failure)) throw failure;
    return { data: { refusal: failure.message } };
  }
}

/** The account of another member that the texts name. It counts for these texts alone. */
export function useReceiver(account: string, email: string) {
  const [isTyping, setTyping] = useState(false);
  const isComplete = !isTyping && account !== '' && isEmailAddress(email);
  const { data, status, reload } = useLoaded(isComplete ? [account, email] : null, (texts) =>
    find(...texts),
  );
  return {
    ...(status === 'idle' ? data : undefined),
    isLooking: status === 'loading',
    hasFailed: status === 'failed',
    reload,
    /** Nobody is looked up before the member has left the fields. */
    setTyping,
  };
}
