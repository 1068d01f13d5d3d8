import { i18n } from '@/core/i18n';
import { tellFailure } from '@/shared/changes/tellFailure';

/**
 * Tells why a message did not reach the support; `reason` stands in for the server's. Without an answer
 * it may have arrived: whoever sends it again unasked asks twice.
 */
export const tellUnsent = (failure: unknown, reason?: string): void =>
  tellFailure(failure, {
    about: [i18n.t('workOrderCenter:centerTitle')],
    reason,
    unanswered: i18n.t('workOrderCenter:noAnswer'),
  });
