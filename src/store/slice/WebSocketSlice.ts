import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { RootState } from '../types';

export interface WebSocketState {
  /** Raised whenever the trading socket has become ready; the compact chart lowers it. */
  isConnected: boolean;
}

const initialState: WebSocketState = { isConnected: false };

const webSocketSlice = createSlice({
  name: 'webSocket',
  initialState,
  reducers: {
    setConnected(state, { payload }: PayloadAction<boolean>) {
      state.isConnected = payload;
    },
  },
});

export const { setConnected } = webSocketSlice.actions;

export default webSocketSlice.reducer;

export const selectIsWebSocketConnected = (state: RootState) => state.webSocket.isConnected;
