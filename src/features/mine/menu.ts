/*
 * Describes the rows of the personal menu as data, in one list for the member and one for the app.
 * A row carries a picture for light and dark, and `opens` is either a name or a function that
 * picks what it needs from the navigation helpers. Two conditions are separate: `isShown` reads
 * the store and can leave a row out, while `needsLogin` keeps it visible and sends a visitor to
 * the login.
 */
import downloadsDark from '@/assets/images/mine/download-center-dark.png';
import downloads from '@/assets/images/mine/download-center.png';
import rewards from '@/assets/images/mine/loyalty_reward.png';
import rewardsDark from '@/assets/images/mine/loyalty_reward_dark.png';
import identityDark from '@/assets/images/mine/mine-list-1-dark.png';
import identity from '@/assets/images/mine/mine-list-1.png';
import securityDark from '@/assets/images/mine/mine-list-2-dark.png';
import security from '@/assets/images/mine/mine-list-2.png';
import pammDark from '@/assets/images/mine/mine-list-3-dark.png';
import pamm from '@/assets/images/mine/mine-list-3.png';
import ticketsDark from '@/assets/images/mine/mine-list-4-dark.png';
import tickets from '@/assets/images/mine/mine-list-4.png';
import payoutsDark from '@/assets/images/mine/mine-list-5-dark.png';
import payouts from '@/assets/images/mine/mine-list-5.png';
import languagesDark from '@/assets/images/mine/mine-list-6-dark.png';
import languages from '@/assets/images/mine/mine-list-6.png';
import partnerDark from '@/assets/images/mine/mine-list-8-dark.png';
import partner from '@/assets/images/mine/mine-list-8.png';
import settingsDark from '@/assets/images/mine/mine-list-9-dark.png';
import settings from '@/assets/images/mine/mine-list-9.png';
import type { MenuEntry } from '@/shared/menu/menuEntry';
import { selectFollowEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectUserInfo } from '@/store/slice/AuthSlice';
import { selectFollowSettings } from '@/store/slice/FollowSettingSlice';

/** What belongs to the member. */
export const MEMBER_MENU: readonly MenuEntry[] = [
  {
    text: 'profile',
    picture: identity,
    darkPicture: identityDark,
    needsLogin: true,
    opens: ({ goToArchive }) => goToArchive(),
  },
  {
    text: 'securityCenter',
    picture: security,
    darkPicture: securityDark,
    needsLogin: true,
    opens: ({ navigate }) => navigate('securityCenter'),
  },
  {
    text: 'pamm',
    picture: pamm,
    darkPicture: pammDark,
    needsLogin: true,
    // Both switches must be on: copy trading as a whole and PAMM within it. Settings that have not
    // arrived give undefined, which Boolean turns into false, so the row stays away until
    // pamm_follow_open is, for example, 1.
    isShown: (state) =>
      selectFollowEnabled(state) && Boolean(selectFollowSettings(state)?.pamm_follow_open),
    // The argument selects the PAMM tab among the follow types.
    opens: ({ goToFollowTradePage }) => goToFollowTradePage('PAMM'),
  },
  {
    text: 'workOrderCenter',
    picture: tickets,
    darkPicture: ticketsDark,
    needsLogin: true,
    opens: ({ navigate }) => navigate('workOrderCenter'),
  },
  {
    text: 'qelReward',
    picture: rewards,
    darkPicture: rewardsDark,
    // Without `needsLogin` visitors can open this page too.
    opens: ({ navigate }) => navigate('personalLoyaltyReward'),
  },
  {
    text: 'withdrawalMethod',
    picture: payouts,
    darkPicture: payoutsDark,
    needsLogin: true,
    opens: ({ goToDepositType }) => goToDepositType(),
  },
];

/** What belongs to the app. */
export const APP_MENU: readonly MenuEntry[] = [
  {
    text: 'languages',
    picture: languages,
    darkPicture: languagesDark,
    opens: 'languages',
  },
  {
    text: 'ibZone',
    picture: partner,
    darkPicture: partnerDark,
    needsLogin: true,
    // For a visitor there is no user info; undefined is not 'agent', so the row is left out.
    isShown: (state) => selectUserInfo(state)?.userType === 'agent',
    opens: ({ goToIBAppMain }) => goToIBAppMain(),
  },
  {
    text: 'downloadCenter',
    picture: downloads,
    darkPicture: downloadsDark,
    needsLogin: true,
    // A visitor who presses this row lands on the login screen, a member in the download centre.
    opens: ({ navigate }) => navigate('personalDownloadCenter'),
  },
  {
    text: 'settings',
    picture: settings,
    darkPicture: settingsDark,
    // Open to everybody, so a visitor can reach the settings before signing in.
    opens: ({ navigate }) => navigate('settings'),
  },
];
