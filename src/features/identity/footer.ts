import { isFirstSubmitKycStatus, isLocked } from './kycStatus';
import type { KycTab, KycTabView } from './steps';

export interface KycFooter {
  hasPrevious: boolean;
  /** What leads on from here. */
  button?: 'submit' | 'next' | 'verifyAgain';
}

interface FooterFacts {
  tabs: readonly KycTab[];
  index: number;
  view: KycTabView;
  /** The outside service can verify the member once more. */
  isRepeatable: boolean;
}

/** The buttons under a step; nothing when there is nowhere to go. */
export function footerFor({ tabs, index, view, isRepeatable }: FooterFacts): KycFooter | undefined {
  const status = tabs[index]?.kycStatus ?? '';
  const hasPrevious = index > 0;
  const next = index < tabs.length - 1 ? 'next' : undefined;
  const isAlone = !hasPrevious && !next;

  if (view === 'panel') return isAlone ? undefined : { hasPrevious, button: next };
  if (isFirstSubmitKycStatus(status)) {
    return { hasPrevious, button: isRepeatable ? 'verifyAgain' : 'submit' };
  }
  if (!isLocked(status) || (isAlone && !(isRepeatable && status === '1'))) return undefined;
  return { hasPrevious, button: isRepeatable ? 'verifyAgain' : next };
}
