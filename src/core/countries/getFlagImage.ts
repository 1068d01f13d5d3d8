import type { ImageSourcePropType } from 'react-native';

import { FLAGS } from './flags';

/** The flag of an ISO code in upper case, if there is one. */
export const getFlagImage = (code: string | undefined): ImageSourcePropType | undefined =>
  code ? FLAGS[code]?.() : undefined;
