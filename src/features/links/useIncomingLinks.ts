/*
 * Feeds three sources of links into the same handlers: the launch URL, links opened while the app
 * runs, and the clipboard. Launch link and clipboard wait for a quiet moment, and a change of
 * sign-in or the copy-trading switch starts their wait again. The refs outlive renders without
 * causing any.
 */
import { useEffect, useRef, useState } from 'react';

import { useAppActive } from '@/core/hooks/useAppActive';
import { getLaunchUrl, onLinkOpened } from '@/platform/links';
import { useAppSelector } from '@/store/hooks';
import { selectFollowEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectIsLoggedIn, selectToken } from '@/store/slice/AuthSlice';
import { selectLanguage } from '@/store/slice/LanguageSlice';

import { checkClipboard, expectCopiedLink, handleDeepLink, repeatOffer } from './incomingLinks';
import type { Invitation } from './invitations';

const LAUNCH_LINK_DELAY = 1000;
const CLIPBOARD_DELAY = 500;
const CLIPBOARD_DELAY_ON_RETURN = 300;

type Timer = ReturnType<typeof setTimeout>;

/** For an effect: runs when the delay has passed without another change. */
function after(delay: number, run: () => Promise<void>): () => void {
  // The cleanup clears this timer, so of several quick changes the last one alone gets to run.
  const timer = setTimeout(() => void run(), delay);
  return () => clearTimeout(timer);
}

/** Hears the links that open the app, reach it while it runs, or lie on the clipboard. */
export function useIncomingLinks(invitation: Invitation | null): void {
  const [launchUrl, setLaunchUrl] = useState<string | null>(null);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const token = useAppSelector(selectToken);
  const followEnabled = useAppSelector(selectFollowEnabled);
  const language = useAppSelector(selectLanguage);
  const handledUrl = useRef<string>(null);
  const returnTimer = useRef<Timer>(undefined);

  useEffect(() => {
    void getLaunchUrl().then(setLaunchUrl, () => {});
    // The returned function becomes the effect's cleanup and ends the listening on unmount.
    return onLinkOpened((url) => void handleDeepLink(url));
  }, []);

  useEffect(() => {
    if (!launchUrl) return;
    return after(LAUNCH_LINK_DELAY, async () => {
      // The effect runs again after a sign-in, say, with the same URL; the link is then offered
      // again instead of being handled as new.
      if (handledUrl.current === launchUrl) return repeatOffer(launchUrl);
      // Set before the await, so a rerun during the handling already counts as a repeat.
      handledUrl.current = launchUrl;
      await handleDeepLink(launchUrl);
    });
  }, [launchUrl, isLoggedIn, followEnabled]);

  // Stands before the clipboard effect because effects run in the order they are declared.
  useEffect(expectCopiedLink, []);
  useEffect(
    () => after(CLIPBOARD_DELAY, checkClipboard),
    [launchUrl, isLoggedIn, token, followEnabled, language, invitation],
  );

  useAppActive(
    (wasInBackground) => {
      if (wasInBackground) expectCopiedLink();
      // Two returns in quick succession leave one check, 300 ms after the later.
      clearTimeout(returnTimer.current);
      returnTimer.current = setTimeout(() => void checkClipboard(), CLIPBOARD_DELAY_ON_RETURN);
    },
    () => clearTimeout(returnTimer.current),
  );
}
