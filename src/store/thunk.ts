import { createAsyncThunk } from '@reduxjs/toolkit';

import type { AppDispatch, RootState } from './types';

export const createAppThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
}>();
