import { useScreenFocus } from '@/components/hooks/useScreenFocus';

import { AdPicture } from './AdPicture';
import { AdSheet } from './AdSheet';
import { usePopupAds } from './usePopupAds';

const PICTURE = 2;

/** Shows a member the ads of the day over the tab, once what else has to be seen there is over. */
export function CampaignPopup({ isHeld }: { isHeld: boolean }) {
  const isInFront = useScreenFocus();
  const { ad, showNext, end, openDetails } = usePopupAds(isInFront && !isHeld);
  if (!ad) return null;
  return Number(ad.type) === PICTURE ? (
    <AdPicture
      key={ad.id}
      ad={ad}
      isOpen={isInFront}
      onClose={showNext}
      onDismiss={end}
      onOpenDetails={openDetails}
    />
  ) : (
    <AdSheet key={ad.id} ad={ad} onClose={showNext} onOpenDetails={openDetails} />
  );
}
