import { useState } from 'react';

import type { ControlPlace } from '@/components/dialogs/GuideDialog';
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
  const [depositPlace, onDepositPlaced] = useState<ControlPlace>({ top: 0 });
  const cards: GuidedCards = {
    isAtVerification: page === GUIDE_PAGE.IDENTITY,
    isAtDeposit: page === GUIDE_PAGE.DEPOSIT,
    onVerificationPlaced,
    onDepositPlaced,
  };
  return { cards, places: { verificationTop, depositPlace } };
}

/** What comes by itself over the home tab, one after the other: the newcomer's guide, then the ads. */
export function HomeDialogs({
  verificationTop,
  depositPlace,
}: ReturnType<typeof useGuidedCards>['places']) {
  const { page, start } = useGuide('home');
  const isSeenTo = useFirstLogin(start);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  return (
    <>
      <KycGuideModal currentStep={1} contentTopOffset={verificationTop} />
      <KycGuideModal currentStep={3} />
      <KycGuideModal currentStep={4} controlPlace={depositPlace} />
      <OverAlertDialog />
      {isLoggedIn && <CampaignPopup isHeld={!isSeenTo || page !== undefined} />}
    </>
  );
}
