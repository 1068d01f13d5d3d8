import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { RootState } from '../types';

export interface WebSocketState {
  /** Raised when the trading socket becomes ready, and never lowered: `webSocketManager` knows more. */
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
