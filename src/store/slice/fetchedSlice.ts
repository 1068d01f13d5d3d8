import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ApiEnvelope, RequestOptions } from '@/core/http/client';

import { createAppThunk, withFailureText } from '../thunk';

export interface FetchedState<T> {
  data: T | null;
  loading: boolean;
  error: string | null;
  /** Milliseconds since the epoch of the last success. */
  lastFetchTime: number | null;
}

interface FetchedSliceOptions<T> {
  name: string;
  fetchType: string;
  request: (options?: RequestOptions) => Promise<ApiEnvelope<T | null>>;
  /** Stands in for a failure that brings no message. */
  failureText: string;
}

/** A record that the server gives whole. One that fails to come, or brings nothing, keeps the last. */
export function createFetchedSlice<T extends object>({
  name,
  fetchType,
  request,
  failureText,
}: FetchedSliceOptions<T>) {
  const fetch = createAppThunk(
    fetchType,
    async (options: RequestOptions | undefined) => (await request(options)).data,
    withFailureText(failureText),
  );
  const initialState = {
    data: null,
    loading: false,
    error: null,
    lastFetchTime: null,
  } as FetchedState<T>;

  const store = (state: FetchedState<T>, data: T) => {
    state.data = data;
    state.error = null;
    state.lastFetchTime = Date.now();
  };
  const slice = createSlice({
    name,
    initialState,
    reducers: {
      set: (state, { payload }: PayloadAction<T>) => store(state as FetchedState<T>, payload),
      clear(state) {
        state.data = null;
        state.error = null;
        state.lastFetchTime = null;
      },
    },
    extraReducers: (builder) =>
      builder
        .addCase(fetch.pending, (state) => {
          state.loading = true;
          state.error = null;
        })
        .addCase(fetch.fulfilled, (state, { payload }) => {
          state.loading = false;
          if (payload) store(state as FetchedState<T>, payload);
        })
        .addCase(fetch.rejected, (state, { error }) => {
          state.loading = false;
          state.error = error.message ?? null;
        }),
  });
  return { fetch, reducer: slice.reducer, actions: slice.actions };
}
