import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { chooseDomain, forgetDomain, type DomainTestResult } from '@/core/domainChoice';

import { createAppThunk, withFailureText } from '../thunk';
import type { RootState } from '../types';

export interface DomainState {
  /** A bare host, or a full address with its scheme. */
  bestDomain: string | null;
  isLoading: boolean;
  error: string | null;
  lastUpdated: number | null;
  testResults: DomainTestResult[];
}

const initialState: DomainState = {
  bestDomain: null,
  isLoading: false,
  error: null,
  lastUpdated: null,
  testResults: [],
};

export const findBestDomain = createAppThunk(
  'domain/findBest',
  (force: boolean | undefined) => chooseDomain(force ?? false),
  withFailureText('Unknown error'),
);

export const clearDomainCache = createAppThunk('domain/clearCache', forgetDomain);

const domainSlice = createSlice({
  name: 'domain',
  initialState,
  reducers: {
    setBestDomain(state, { payload }: PayloadAction<string>) {
      state.bestDomain = payload;
      state.lastUpdated = Date.now();
    },
    clearError(state) {
      state.error = null;
    },
    resetDomainState: () => initialState,
  },
  extraReducers: (builder) =>
    builder
      .addCase(findBestDomain.pending, (state) => {
        state.isLoading = true;
        state.error = null;
      })
      .addCase(findBestDomain.fulfilled, (state, { payload }) => {
        state.isLoading = false;
        state.bestDomain = payload.bestDomain;
        state.testResults = payload.testResults;
        state.lastUpdated = payload.lastUpdated;
      })
      .addCase(findBestDomain.rejected, (state, { error }) => {
        state.isLoading = false;
        state.error = error.message ?? null;
      })
      .addCase(clearDomainCache.fulfilled, (state) => {
        state.bestDomain = null;
        state.lastUpdated = null;
        state.testResults = [];
      }),
});

export const { setBestDomain, clearError, resetDomainState } = domainSlice.actions;

export default domainSlice.reducer;

export const selectBestDomain = (state: RootState) => state.domain.bestDomain;
export const selectDomainLoading = (state: RootState) => state.domain.isLoading;
export const selectDomainError = (state: RootState) => state.domain.error;
export const selectDomainLastUpdated = (state: RootState) => state.domain.lastUpdated;
export const selectDomainTestResults = (state: RootState) => state.domain.testResults;
