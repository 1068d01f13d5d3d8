import { createSlice, isPending, isRejected, type PayloadAction } from '@reduxjs/toolkit';

import { changeLanguage } from '@/core/i18n';
import { LANGUAGE_NAMES, matchDeviceLanguage } from '@/core/languages';
import { getDeviceLanguage } from '@/platform/device';
import { storage } from '@/platform/storage';

import { createAppThunk, withFailureText } from '../thunk';
import type { RootState } from '../types';

interface LanguageOption {
  value: string;
  label: string;
}

export interface LanguageState {
  lang: string;
  loading: boolean;
  error: string | null;
  languageOptions: LanguageOption[];
  matchedLanguage: LanguageOption | null;
}

const KEY = 'lang';

const initialState: LanguageState = {
  lang: 'en',
  loading: false,
  error: null,
  languageOptions: [],
  matchedLanguage: null,
};

/** Applies the stored language, or at the first start the phone's own. */
export const initLanguage = createAppThunk(
  'language/initLanguage',
  async (_: void, { getState }) => {
    const stored = await storage.getItem(KEY);
    // Latin is registered and not offered.
    const code = stored === 'la' ? 'en' : stored || matchDeviceLanguage(getDeviceLanguage());
    await changeLanguage(code, async () => {
      if (code !== stored) await storage.setItem(KEY, code);
    });
    const option = getState().language.languageOptions.find(({ value }) => value.includes(code));
    const own = { value: code, label: LANGUAGE_NAMES[code] ?? code };
    return { lang: code, matchedLanguage: option ?? (stored ? null : own) };
  },
  { serializeError: () => ({ message: 'Failed to initialize language' }) },
);

export const setLanguage = createAppThunk(
  'language/setLanguage',
  // Stored before the texts change: requests name the stored language, and some go out at once.
  async (code: string) =>
    (await changeLanguage(code, () => storage.setItem(KEY, code))) ? code : null,
  withFailureText('Failed to set language'),
);

const languageSlice = createSlice({
  name: 'language',
  initialState,
  reducers: {
    setLanguageOptions(state, { payload }: PayloadAction<LanguageOption[]>) {
      state.languageOptions = payload;
    },
    setMatchedLanguage(state, { payload }: PayloadAction<LanguageOption | null>) {
      state.matchedLanguage = payload;
    },
    clearError(state) {
      state.error = null;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(initLanguage.pending, (state) => {
        // It shows until the texts of the stored language are there, and if they cannot be had.
        state.lang = 'en';
      })
      .addCase(initLanguage.fulfilled, (state, { payload }) => {
        Object.assign(state, payload, { loading: false });
      })
      .addCase(setLanguage.fulfilled, (state, { payload }) => {
        if (payload === null) return; // A later choice is still on its way.
        state.lang = payload;
        state.loading = false;
      })
      .addMatcher(isPending(initLanguage, setLanguage), (state) => {
        state.loading = true;
        state.error = null;
      })
      .addMatcher(isRejected(initLanguage, setLanguage), (state, { error }) => {
        state.loading = false;
        state.error = error.message ?? null;
      }),
});

export const { setLanguageOptions, setMatchedLanguage, clearError } = languageSlice.actions;

export default languageSlice.reducer;

export const selectLanguageState = (state: RootState) => state.language;
export const selectLanguage = (state: RootState) => state.language.lang;
export const selectLanguageLoading = (state: RootState) => state.language.loading;
export const selectLanguageError = (state: RootState) => state.language.error;
export const selectLanguageOptions = (state: RootState) => state.language.languageOptions;
export const selectMatchedLanguage = (state: RootState) => state.language.matchedLanguage;

export function selectCurrentLanguageName(state: RootState): string {
  const { lang } = state.language;
  return LANGUAGE_NAMES[lang] ?? LANGUAGE_NAMES[lang.split('-')[0] ?? ''] ?? lang;
}
