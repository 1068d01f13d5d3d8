import contactDark from '@/assets/images/mine/contact-us-dark.png';
import contact from '@/assets/images/mine/contact-us.png';
import downloadsDark from '@/assets/images/mine/download-center-dark.png';
import downloads from '@/assets/images/mine/download-center.png';
import rewards from '@/assets/images/mine/loyalty_reward.png';
import rewardsDark from '@/assets/images/mine/loyalty_reward_dark.png';
import languagesDark from '@/assets/images/mine/mine-list-6-dark.png';
import languages from '@/assets/images/mine/mine-list-6.png';
import settingsDark from '@/assets/images/mine/mine-list-9-dark.png';
import settings from '@/assets/images/mine/mine-list-9.png';
import personalDark from '@/assets/images/mine/personal-area-dark.png';
import personal from '@/assets/images/mine/personal-area.png';
import materialsDark from '@/assets/images/mine/publicize-dark.png';
import materials from '@/assets/images/mine/publicize.png';
import type { MenuEntry } from '@/shared/menu/menuEntry';

/** What serves the broker's business. */
export const BUSINESS_MENU: readonly MenuEntry[] = [
  {
    text: 'ibMine:publicize',
    picture: materials,
    darkPicture: materialsDark,
    opens: ({ navigate }) => navigate('minePublicize'),
  },
  {
    text: 'ibMine:loyaltyReward',
    picture: rewards,
    darkPicture: rewardsDark,
    opens: ({ navigate }) => navigate('loyaltyReward'),
  },
];

/** What belongs to the app, with the way back to the customer's side. */
export const APP_MENU: readonly MenuEntry[] = [
  {
    text: 'ibMine:languages',
    picture: languages,
    darkPicture: languagesDark,
    opens: 'languages',
  },
  {
    text: 'ibMine:contactUs',
    picture: contact,
    darkPicture: contactDark,
    opens: ({ navigate }) => navigate('customerService'),
  },
  {
    text: 'ibMine:personalArea',
    picture: personal,
    darkPicture: personalDark,
    opens: ({ goToUserHome }) => goToUserHome(),
  },
  {
    text: 'ibMine:downloadCenter',
    picture: downloads,
    darkPicture: downloadsDark,
    opens: ({ navigate }) => navigate('downloadCenter'),
  },
  {
    text: 'ibMine:settings',
    picture: settings,
    darkPicture: settingsDark,
    needsLogin: true,
    opens: ({ navigate }) => navigate('settings'),
  },
];
