import { showInfoDialog } from '@/core/events';
import { withColon } from '@/core/format/withColon';
import { failureMessage, isLoginExpired, isTold, isUnanswered } from '@/core/http/envelope';
import { i18n } from '@/core/i18n';
import { getToastMessages } from '@/core/texts';
import { Toast } from '@/core/toast';

/** What the member has asked for, and for whom or what, such as "Add Funds" and the name of a signal. */
export type About = readonly [action: string, name?: string | number];

export interface FailureTexts {
  /** Heads what is said of a lost answer, which can come long after the press. */
  about?: About;
  /** Stands in for the reason that a refusal came with. */
  reason?: string;
  /** For a refusal without a message; that the system is busy without it. */
  refused?: string;
  /** Says where to look before trying again; the fund flow without it. */
  unanswered?: string;
}

/**
 * Tells why a request that moves money, or changes where it goes, did not succeed. One without an
 * answer may have been carried out: whoever takes it for a failure pays twice.
 */
export function tellFailure(
  failure: unknown,
  { about, reason, refused = getToastMessages().SYSTEM_BUSY, unanswered }: FailureTexts = {},
): void {
  if (isLoginExpired(failure)) return;
  if (isUnanswered(failure)) {
    // The request layer's toast would have the member try again.
    Toast.hide();
    const [action, name] = about ?? [];
    return showInfoDialog({
      title: action && name ? `${withColon(action)} ${name}` : action,
      content: unanswered ?? i18n.t('common:toast.paymentUnknown'),
      isKept: true,
    });
  }
  if (!isTold(failure)) Toast.error(reason ?? failureMessage(failure) ?? refused);
}
