import { useState } from 'react';

import { KycGuideModal } from '@/shared/guide/KycGuideModal';
import { OverAlertDialog } from '@/shared/guide/OverAlertDialog';
import { useFirstLogin } from '@/shared/guide/useFirstLogin';
import { GUIDE_PAGE, useGuide } from '@/shared/guide/useGuide';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { CampaignPopup } from './ads/CampaignPopup';
import type { GuidedCards } from './cards/HomeCards';

/** What the guide points at on the home tab. */
export function useGuidedCards() {
  const { page } = useGuide('home');
  const [verificationTop, onVerificationPlaced] = useState(0);
  const [accountTop, onAccountPlaced] = useState(0);
  const isAtVerification = page === GUIDE_PAGE.IDENTITY;
  const cards: GuidedCards = { isAtVerification, onVerificationPlaced, onAccountPlaced };
  return { cards, places: { verificationTop, accountTop } };
}

/** What comes by itself over the home tab, one after the other: the newcomer's guide, then the ads. */
export function HomeDialogs({
  verificationTop,
  accountTop,
}: ReturnType<typeof useGuidedCards>['places']) {
  const { page, start } = useGuide('home');
  const isSeenTo = useFirstLogin(start);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  return (
    <>
      <KycGuideModal currentStep={1} contentTopOffset={verificationTop} />
      <KycGuideModal currentStep={3} />
      <KycGuideModal currentStep={4} contentTopOffset={accountTop} />
      <OverAlertDialog />
      {isLoggedIn && <CampaignPopup isHeld={!isSeenTo || page !== undefined} />}
    </>
  );
}
