import { getConfig } from '@/core/api/publicApi';
import type { AppConfig } from '@/core/types';

import type { RootState } from '../types';

import { createFetchedSlice } from './fetchedSlice';

const slice = createFetchedSlice<AppConfig>({
  name: 'config',
  fetchType: 'config/fetchConfig',
  request: getConfig,
  failureText: '获取公共配置失败',
});

export const fetchConfig = slice.fetch;
export const { set: setConfig, clear: clearConfig } = slice.actions;

export default slice.reducer;

export const selectConfig = (state: RootState) => state.config.data;
export const selectConfigLoading = (state: RootState) => state.config.loading;
export const selectConfigError = (state: RootState) => state.config.error;
export const selectConfigLastFetchTime = (state: RootState) => state.config.lastFetchTime;
export const selectShowManageAccount = (state: RootState) =>
  state.config.data?.safetyCenterHideManageAccountButton;
export const selectAndroidConfig = (state: RootState) => state.config.data?.android;
export const selectIOSConfig = (state: RootState) => state.config.data?.ios;
export const selectGoogleConfig = (state: RootState) => state.config.data?.google;
