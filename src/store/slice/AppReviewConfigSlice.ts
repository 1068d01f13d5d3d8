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

const isFeatures = (value: unknown): value is AppReviewFeatures => {
  const features = value as Partial<AppReviewFeatures> | null | undefined;
  return (
    typeof features?.trade_enabled === 'boolean' && typeof features.follow_enabled === 'boolean'
  );
};

/**
 * Reads the switches at the start, and again as long as one keeps something from the member. What cannot
 * be read stays as it was, and what is on stays on: the member may be in the middle of it.
 */
export const fetchAppReviewConfig = createAppThunk<Omit<AppReviewConfigState, 'status'>>(
  'appReviewConfig/fetch',
  async (_, { getState }) => {
    const reply = await getAppReviewConfig().catch(() => null);
    const came = reply?.data.features;
    const { status, features, source } = getState().appReviewConfig;
    if (!isFeatures(came)) return { features, source };
    if (status !== 'ready') return { features: came, source: 'remote' };
    return {
      features: {
        trade_enabled: features.trade_enabled || came.trade_enabled,
        follow_enabled: features.follow_enabled || came.follow_enabled,
      },
      source: 'remote',
    };
  },
  {
    condition(_, { getState }) {
      const { status, features } = getState().appReviewConfig;
      const isAllOn = features.trade_enabled && features.follow_enabled;
      return status === 'not_started' || (status === 'ready' && !isAllOn);
    },
  },
);

const appReviewConfigSlice = createSlice({
  name: 'appReviewConfig',
  initialState: {
    features: DEFAULT_APP_REVIEW_FEATURES,
    status: 'not_started',
    source: 'default',
  } as AppReviewConfigState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchAppReviewConfig.pending, (state) => {
        // Once it is ready the app stays on screen.
        if (state.status === 'not_started') state.status = 'loading';
      })
      .addCase(fetchAppReviewConfig.fulfilled, (_, { payload }) => ({
        ...payload,
        status: 'ready',
      }))
      .addCase(fetchAppReviewConfig.rejected, (state) => {
        state.status = 'ready';
      }),
});

export default appReviewConfigSlice.reducer;

export const selectAppReviewConfigReady = (state: RootState) =>
  state.appReviewConfig.status === 'ready';
export const selectAppReviewFeatures = (state: RootState) => state.appReviewConfig.features;
export const selectTradeEnabled = (state: RootState) =>
  state.appReviewConfig.features.trade_enabled;
export const selectFollowEnabled = (state: RootState) =>
  state.appReviewConfig.features.follow_enabled;
