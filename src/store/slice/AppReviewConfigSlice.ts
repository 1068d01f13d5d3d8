import { createSlice } from '@reduxjs/toolkit';

import { getAppReviewConfig } from '@/core/api/publicApi';
import { DEFAULT_APP_REVIEW_FEATURES, type AppReviewFeatures } from '@/core/navigation/rules';

import { createAppThunk } from '../thunk';
import type { RootState } from '../types';

export { DEFAULT_APP_REVIEW_FEATURES, type AppReviewFeatures };

export interface AppReviewConfigState {
  features: AppReviewFeatures;
  status: 'not_started' | 'loading' | 'ready';
  source: 'default' | 'remote';
}

const defaults = { features: DEFAULT_APP_REVIEW_FEATURES, source: 'default' } as const;

const isFeatures = (value: unknown): value is AppReviewFeatures => {
  const features = value as Partial<AppReviewFeatures> | null | undefined;
  return (
    typeof features?.trade_enabled === 'boolean' && typeof features.follow_enabled === 'boolean'
  );
};

/** Reads the switches once per run of the app; what cannot be read stays on. */
export const fetchAppReviewConfig = createAppThunk<Omit<AppReviewConfigState, 'status'>>(
  'appReviewConfig/fetch',
  async () => {
    const reply = await getAppReviewConfig().catch(() => null);
    const features = reply?.data.features;
    return isFeatures(features) ? { features, source: 'remote' } : defaults;
  },
  { condition: (_, { getState }) => getState().appReviewConfig.status === 'not_started' },
);

const appReviewConfigSlice = createSlice({
  name: 'appReviewConfig',
  initialState: { ...defaults, status: 'not_started' } as AppReviewConfigState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchAppReviewConfig.pending, (state) => {
        state.status = 'loading';
      })
      .addCase(fetchAppReviewConfig.fulfilled, (_, { payload }) => ({
        ...payload,
        status: 'ready',
      }))
      .addCase(fetchAppReviewConfig.rejected, () => ({ ...defaults, status: 'ready' })),
});

export default appReviewConfigSlice.reducer;

export const selectAppReviewConfigReady = (state: RootState) =>
  state.appReviewConfig.status === 'ready';
export const selectAppReviewFeatures = (state: RootState) => state.appReviewConfig.features;
export const selectTradeEnabled = (state: RootState) =>
  state.appReviewConfig.features.trade_enabled;
export const selectFollowEnabled = (state: RootState) =>
  state.appReviewConfig.features.follow_enabled;
