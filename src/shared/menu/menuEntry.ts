import type { ParseKeys } from 'i18next';
import type { ImageSourcePropType } from 'react-native';

import type { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { RootState } from '@/store/types';

/** A row of a personal menu as data. */
export interface MenuEntry {
  text: ParseKeys<['mine', 'ibMine']>;
  picture: ImageSourcePropType;
  /** For the dark mode. */
  darkPicture: ImageSourcePropType;
  /** Leads visitors to the login screen. */
  needsLogin?: boolean;
  /** Without it always. */
  isShown?: (state: RootState) => boolean;
  /** "languages" offers the languages of the app. */
  opens: 'languages' | ((navigation: ReturnType<typeof useAppNavigation>) => void);
}
