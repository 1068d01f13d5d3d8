import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { SymbolIconRecord } from '@/core/trading/types';

import type { RootState } from '../types';

export interface SymbolAssetState {
  symbolSvgMap: Record<string, SymbolIconRecord>;
}

const initialState: SymbolAssetState = { symbolSvgMap: {} };

const symbolAssetSlice = createSlice({
  name: 'symbolAsset',
  initialState,
  reducers: {
    setSymbolSvgList(state, { payload }: PayloadAction<SymbolIconRecord[] | null | undefined>) {
      const named = (payload ?? []).filter((icon) => icon.symbol);
      state.symbolSvgMap = Object.fromEntries(named.map((icon) => [icon.symbol, icon]));
    },
    resetSymbolSvgList: () => initialState,
  },
});

export const { setSymbolSvgList, resetSymbolSvgList } = symbolAssetSlice.actions;

export default symbolAssetSlice.reducer;

export const selectSymbolSvgMap = (state: RootState) => state.symbolAsset.symbolSvgMap;
