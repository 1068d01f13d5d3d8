import { useEffect, useState } from 'react';

import { getPopupAdsClickApi, getPopupAdsListApi, type PopupAd } from '@/core/api/contentApi';
import { openOutside } from '@/platform/links';

/** From the closing of one ad to the next. */
const PAUSE_MS = 300;

/** Told when an ad is shown, and each time that its address is opened. */
const report = ({ id }: PopupAd) =>
  void getPopupAdsClickApi({ popupads_id: id, type: '1' }).catch(() => {});

/** The ads of the day, one after the other. An ad that is due waits until it may open. */
export function usePopupAds(mayOpen: boolean) {
  const [ads, setAds] = useState<PopupAd[]>([]);
  const [index, setIndex] = useState(0);
  const [openAd, setOpenAd] = useState<PopupAd>();
  const next = ads[index];

  // Once for each sign-in: what they have seen does not start again when the profile arrives.
  useEffect(() => {
    let isHere = true;
    getPopupAdsListApi()
      .then(({ data }) => {
        if (isHere) setAds(data);
      })
      // Without a list there are no ads.
      .catch(() => {});
    return () => {
      isHere = false;
    };
  }, []);

  useEffect(() => {
    if (!next || !mayOpen || openAd) return;
    const timer = setTimeout(() => {
      setOpenAd(next);
      report(next);
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [next, mayOpen, openAd]);

  function goTo(place: number): void {
    setOpenAd(undefined);
    setIndex(place);
  }

  return {
    ad: openAd,
    showNext: () => goTo(index + 1),
    /** No further ad follows. */
    end: () => goTo(Infinity),
    openDetails(): void {
      if (!openAd?.open_url) return;
      report(openAd);
      openOutside(openAd.open_url).catch(() => {});
    },
  };
}
