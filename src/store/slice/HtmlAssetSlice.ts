import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { RootState } from '../types';

export interface HtmlAssetState {
  /** The local address of the chart page. */
  htmlUri: string | null;
  isLoading: boolean;
  error: string | null;
}

const initialState: HtmlAssetState = { htmlUri: null, isLoading: false, error: null };

const htmlAssetSlice = createSlice({
  name: 'htmlAsset',
  initialState,
  reducers: {
    startLoading(state) {
      state.isLoading = true;
      state.error = null;
    },
    setHtmlUri(state, { payload }: PayloadAction<string>) {
      state.htmlUri = payload;
      state.isLoading = false;
      state.error = null;
    },
    setError(state, { payload }: PayloadAction<string>) {
      state.error = payload;
      state.isLoading = false;
    },
    resetState: () => initialState,
  },
});

export const { startLoading, setHtmlUri, setError, resetState } = htmlAssetSlice.actions;

export default htmlAssetSlice.reducer;

export const selectHtmlUri = (state: RootState) => state.htmlAsset.htmlUri;
export const selectIsLoading = (state: RootState) => state.htmlAsset.isLoading;
export const selectError = (state: RootState) => state.htmlAsset.error;
