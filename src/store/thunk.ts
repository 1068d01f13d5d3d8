import { createAsyncThunk } from '@reduxjs/toolkit';

import { failureMessage } from '@/core/http/envelope';

import type { AppDispatch, RootState } from './types';

export const createAppThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
}>();

/** For a thunk's options: a failure keeps its own message, and gets this text without one. */
export const withFailureText = (text: string) => ({
  serializeError: (failure: unknown) => ({ message: failureMessage(failure) ?? text }),
});
