// Belongs to the functions for screens (`components/utils`), of which none needs it at present.
import type { FollowSettings } from '@/core/types';

import { store } from './index';

/** The follow settings of this moment, for code outside screens; null until they have loaded. */
export const getFollowSettings = (): FollowSettings | null => store.getState().followSetting.data;

export const isFollowFeatureEnabled = (key: keyof FollowSettings): boolean =>
  Boolean(getFollowSettings()?.[key]);

export const isFollowEnabled = () => isFollowFeatureEnabled('follow_open');
export const isQelFollowEnabled = () => isFollowFeatureEnabled('qel_follow_open');
export const isPammFollowEnabled = () => isFollowFeatureEnabled('pamm_follow_open');
export const isCrossFollowEnabled = () => isFollowFeatureEnabled('cross_follow_open');
