import { getFollowSetting } from '@/core/api/publicApi';
import type { FollowSettings } from '@/core/types';

import type { RootState } from '../types';

import { createFetchedSlice } from './fetchedSlice';

const slice = createFetchedSlice<FollowSettings>({
  name: 'followSetting',
  fetchType: 'followSetting/fetchFollowSettings',
  request: getFollowSetting,
  failureText: '获取跟单设置失败',
});

export const fetchFollowSettings = slice.fetch;
export const { set: setFollowSettings, clear: clearFollowSettings } = slice.actions;

export default slice.reducer;

export const selectFollowSettings = (state: RootState) => state.followSetting.data;
export const selectFollowSettingsLoading = (state: RootState) => state.followSetting.loading;
export const selectFollowSettingsError = (state: RootState) => state.followSetting.error;
export const selectFollowSettingsLastFetchTime = (state: RootState) =>
  state.followSetting.lastFetchTime;
