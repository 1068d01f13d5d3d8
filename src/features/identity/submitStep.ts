import { saveKycInfo, serverKycInfo, type KycSubmission } from '@/core/api/identityApi';
import { tellRefusal } from '@/core/http/client';
import { isUnanswered } from '@/core/http/envelope';

import { isLocked, statusOf } from './kycStatus';
import { extractKycH5Url } from './steps';

interface Submitted {
  /** Not so when the server refused this try because an earlier one had arrived. */
  isAccepted: boolean;
  /** The page on which the member goes on. */
  url?: string;
}

async function isHandedIn(id: KycSubmission['id']): Promise<boolean> {
  const { data } = await serverKycInfo();
  return isLocked(statusOf(data?.find((step) => step.id === id)));
}

/**
 * Hands a step in; gives nothing when the member has to try again. The steps tell whether a submission
 * has arrived whose answer was lost, also if only a further try, which is one too many, gets an answer.
 */
export async function submitStep(submission: KycSubmission): Promise<Submitted | undefined> {
  try {
    const { data } = await saveKycInfo(submission);
    return { isAccepted: true, url: extractKycH5Url(data) };
  } catch (failure) {
    tellRefusal(failure);
    const isThere = await isHandedIn(submission.id).catch(() => false);
    return isThere ? { isAccepted: isUnanswered(failure) } : undefined;
  }
}
