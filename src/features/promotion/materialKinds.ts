import type { MaterialLabel } from '@/core/api/promotionApi';

/** By the server's names of the lists that their options come in. */
export type MaterialFilter = 'activitys' | 'sizes' | 'langs';

export interface MaterialKind {
  title: 'bannerAds' | 'landingPages' | 'videos' | 'gifs' | 'logos';
  label: MaterialLabel;
  filters: readonly MaterialFilter[];
  /** What a partner can take along: the file, and a code or link of their own. */
  isFile: boolean;
  codeButton?: 'getPcode' | 'promoLink';
}

const WITH_SIZES = ['activitys', 'sizes', 'langs'] as const;
const WITHOUT_SIZES = ['activitys', 'langs'] as const;

export const MATERIAL_KINDS: readonly MaterialKind[] = [
  {
    title: 'bannerAds',
    label: 'banners_filters',
    filters: WITH_SIZES,
    isFile: true,
    codeButton: 'getPcode',
  },
  {
    title: 'landingPages',
    label: 'landings_filters',
    filters: WITHOUT_SIZES,
    isFile: false,
    codeButton: 'promoLink',
  },
  {
    title: 'videos',
    label: 'videos_filters',
    filters: WITHOUT_SIZES,
    isFile: true,
    codeButton: 'getPcode',
  },
  {
    title: 'gifs',
    label: 'gifs_filters',
    filters: WITH_SIZES,
    isFile: true,
    codeButton: 'getPcode',
  },
  { title: 'logos', label: 'logos_filters', filters: WITH_SIZES, isFile: true },
];
