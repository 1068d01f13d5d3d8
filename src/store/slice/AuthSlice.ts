import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';

import type { UserInfo } from '@/core/types';

import type { RootState } from '../types';

export interface AuthState {
  token: string | null;
  refreshToken: string | null;
  isLoggedIn: boolean;
  userInfo: UserInfo | null;
  /** The sign-in followed a registration just completed. */
  fromRegister: boolean;
  /** The identity-verification guide is due. */
  showKycGuide: boolean;
  /** Seconds of a running risk ban. */
  banTime: number | null;
  withdrawBanTime: number | null;
  withdrawRiskSecurityText: string | null;
}

const initialState: AuthState = {
  token: null,
  refreshToken: null,
  isLoggedIn: false,
  userInfo: null,
  fromRegister: false,
  showKycGuide: false,
  banTime: null,
  withdrawBanTime: null,
  withdrawRiskSecurityText: null,
};

const authSlice = createSlice({
  name: 'auth',
  initialState,
  reducers: {
    setLoginInfo(
      state,
      { payload }: PayloadAction<{ token: string; refreshToken?: string; userInfo?: UserInfo }>,
    ) {
      state.token = payload.token;
      state.refreshToken = payload.refreshToken ?? null;
      state.isLoggedIn = true;
      state.userInfo = payload.userInfo ?? null;
    },
    setToken(state, { payload }: PayloadAction<string | null>) {
      state.token = payload;
      state.isLoggedIn = Boolean(payload);
    },
    setRefreshToken(state, { payload }: PayloadAction<string | null>) {
      state.refreshToken = payload;
    },
    setUserInfo(state, { payload }: PayloadAction<UserInfo>) {
      state.userInfo = payload;
    },
    updateUserInfo(state, { payload }: PayloadAction<Partial<UserInfo>>) {
      if (state.userInfo) Object.assign(state.userInfo, payload);
    },
    /** Bans belong to the phone's user, not to the login, and stay. */
    clearToken(state) {
      const { banTime, withdrawBanTime, withdrawRiskSecurityText } = state;
      return { ...initialState, banTime, withdrawBanTime, withdrawRiskSecurityText };
    },
    setFromRegister(state, { payload }: PayloadAction<boolean>) {
      state.fromRegister = payload;
    },
    clearFromRegister(state) {
      state.fromRegister = false;
    },
    setShowKycGuide(state, { payload }: PayloadAction<boolean>) {
      state.showKycGuide = payload;
    },
    clearShowKycGuide(state) {
      state.showKycGuide = false;
    },
    setBanTime(state, { payload }: PayloadAction<number | null>) {
      state.banTime = payload;
    },
    clearBanTime(state) {
      state.banTime = null;
    },
    setWithdrawBanTime(state, { payload }: PayloadAction<number>) {
      state.withdrawBanTime = payload;
    },
    setWithdrawRiskSecurityText(state, { payload }: PayloadAction<string | null>) {
      state.withdrawRiskSecurityText = payload;
    },
    clearWithdrawBanTime(state) {
      state.withdrawBanTime = null;
      state.withdrawRiskSecurityText = null;
    },
  },
});

export const {
  setLoginInfo,
  setToken,
  setRefreshToken,
  setUserInfo,
  updateUserInfo,
  clearToken,
  setFromRegister,
  clearFromRegister,
  setShowKycGuide,
  clearShowKycGuide,
  setBanTime,
  clearBanTime,
  setWithdrawBanTime,
  setWithdrawRiskSecurityText,
  clearWithdrawBanTime,
} = authSlice.actions;

/** Whoever comes next finds nothing of the member before. */
export const endsLogin = isAnyOf(setLoginInfo, clearToken);

export default authSlice.reducer;

export const selectAuthState = (state: RootState) => state.auth;
export const selectToken = (state: RootState) => state.auth.token;
export const selectRefreshToken = (state: RootState) => state.auth.refreshToken;
export const selectIsLoggedIn = (state: RootState) => state.auth.isLoggedIn;
export const selectUserInfo = (state: RootState) => state.auth.userInfo;
export const selectUserId = (state: RootState) => state.auth.userInfo?.id;
export const selectFromRegister = (state: RootState) => state.auth.fromRegister;
export const selectShowKycGuide = (state: RootState) => state.auth.showKycGuide;
export const selectBanTime = (state: RootState) => state.auth.banTime;
export const selectWithdrawBanTime = (state: RootState) => state.auth.withdrawBanTime;
export const selectWithdrawRiskSecurityText = (state: RootState) =>
  state.auth.withdrawRiskSecurityText;
