import { useState } from 'react';

import { pause } from '@/core/pause';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { footerFor } from './footer';
import {
  isForwardBlocked,
  isSumsubAutoAuditTab,
  resolveConfiguredAuditType,
  resolveKycTabView,
  type AuthMethod,
} from './steps';
import { useKycSteps } from './useKycSteps';
import { useOutsideVerification } from './useOutsideVerification';
import { useVerificationPage } from './useVerificationPage';

/** The outside service tells the server its result a little after the member has closed the page. */
const RESULT_MS = 400;

/** What the identity screen shows of the step in front, and what its buttons do. */
export function useIdentity() {
  const member = useAppSelector(selectUserInfo);
  const kyc = useKycSteps({ onPage: (url, formType) => void sheet.open(url, formType) });
  const { tabs, index, steps, form, refresh } = kyc;
  const tab = tabs[index];

  const auditType = resolveConfiguredAuditType(form.reviewMethod, steps, member);
  const isAutomatic = !!tab && isSumsubAutoAuditTab(tab, auditType);
  const isRepeatable = isAutomatic && tab.isCanAgainVerification;

  async function followVerification(): Promise<void> {
    await refresh();
    if (!isAutomatic) return;
    await pause(RESULT_MS);
    await refresh();
  }
  const sheet = useVerificationPage(() => void followVerification());
  const verification = useOutsideVerification(tab, sheet.open);

  // Holds for the step as it stands now.
  const scope = `${tab?.id} ${tab?.kycStatus}`;
  const [choice, setChoice] = useState<{ scope: string; method: AuthMethod }>();
  const method = choice?.scope === scope ? choice.method : 'third';
  const view = tab ? resolveKycTabView(tab, method) : 'none';

  const footer = footerFor({ tabs, index, view, isRepeatable });
  const press = {
    submit: () => void kyc.submitCurrentTab(),
    next: () => kyc.handleTabChange(index + 1),
    verifyAgain: () => void verification.verify(),
  };

  return {
    ...kyc,
    tab,
    view,
    /** The ways to be verified, where there is a choice. */
    method: tab?.isOutside && tab.kycStatus === '-1' ? method : undefined,
    chooseMethod: (method: AuthMethod) => setChoice({ scope, method }),
    verification,
    sheet,
    isRepeatable,
    footer: footer && {
      ...footer,
      isBusy:
        (footer.button === 'submit' && form.isWaiting) ||
        (footer.button === 'verifyAgain' && verification.isOpening),
      isDisabled:
        (footer.button === 'submit' && !form.isAgreed) ||
        (footer.button === 'next' && isForwardBlocked(tabs, index)),
      onPrevious: () => kyc.handleTabChange(index - 1),
      onPress: () => footer.button && press[footer.button](),
    },
  };
}
