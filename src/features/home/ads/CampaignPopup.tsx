import { useEffect, useEffectEvent } from 'react';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { ErrorBoundary } from '@/components/startup/ErrorBoundary';

import { AdPicture } from './AdPicture';
import { AdSheet } from './AdSheet';
import { usePopupAds } from './usePopupAds';

const PICTURE = 2;

/** Stands for an ad that cannot be drawn. */
function Undrawn({ onSkip }: { onSkip: () => void }) {
  const skip = useEffectEvent(onSkip);
  useEffect(() => skip(), []);
  return null;
}

/** Shows a member the ads of the day over the tab, once what else has to be seen there is over. */
export function CampaignPopup({ isHeld }: { isHeld: boolean }) {
  const isInFront = useScreenFocus();
  const { ad, showNext, end, openDetails } = usePopupAds(isInFront && !isHeld);
  if (!ad) return null;
  return (
    <ErrorBoundary key={ad.id} fallback={() => <Undrawn onSkip={showNext} />}>
      {Number(ad.type) === PICTURE ? (
        <AdPicture
          ad={ad}
          isOpen={isInFront}
          onClose={showNext}
          onDismiss={end}
          onOpenDetails={openDetails}
        />
      ) : (
        <AdSheet ad={ad} onClose={showNext} onOpenDetails={openDetails} />
      )}
    </ErrorBoundary>
  );
}
