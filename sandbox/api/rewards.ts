import type * as api from '../../src/core/api/ibApi';
import { forMember, type Family } from '../reply';
import { rewardsPage } from '../rewardsPage';

/** As the app's settings name them. */
const COMMUNITY = '5d0000000000000000000001';
const COMMUNITY_PATH = btoa(COMMUNITY);
const PAGES = [
  '/overview',
  `/widgets/store/${COMMUNITY}`,
  `/store-widget/${COMMUNITY_PATH}`,
  `/currency-overview-widget/${COMMUNITY_PATH}`,
  `/milestone-widget/${COMMUNITY_PATH}`,
  '/custom-widget/example-social-tasks',
  '/custom-widget/example-mini-game',
];

export const createRewardHandlers: Family = () => {
  let issued = 0;
  return {
    ...Object.fromEntries(PAGES.map((path) => [path, () => Buffer.from(rewardsPage)])),
    '/api/agent/get_ib_widget_token': forMember<typeof api.getIbWidgetToken>(({ member }) => ({
      token: `rewards-${member.id}-${++issued}`,
    })),
  };
};
