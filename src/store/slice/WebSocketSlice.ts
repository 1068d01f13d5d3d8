import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { RootState } from '../types';

const webSocketSlice = createSlice({
  name: 'webSocket',
  initialState: { isConnected: false },
  reducers: {
    setConnected(state, { payload }: PayloadAction<boolean>) {
      state.isConnected = payload;
    },
  },
});

export const { setConnected } = webSocketSlice.actions;

export default webSocketSlice.reducer;

export const selectIsWebSocketConnected = (state: RootState) => state.webSocket.isConnected;
