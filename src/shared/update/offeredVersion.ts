import {
  selectAndroidConfig,
  selectGoogleConfig,
  selectIOSConfig,
} from '@/store/slice/ConfigSlice';
import type { RootState } from '@/store/types';

import { getCurrentPlatformConfig } from './updateCheck';

/** The newest version for this build, once the app's configuration has come. */
export const selectOfferedVersion = (state: RootState) =>
  getCurrentPlatformConfig(
    selectAndroidConfig(state),
    selectIOSConfig(state),
    selectGoogleConfig(state),
  );
