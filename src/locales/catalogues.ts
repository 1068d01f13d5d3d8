import type { ResourceLanguage } from 'i18next';

/**
 * The languages beside English that have texts of their own, each a folder shaped like `en`:
 * `fr: async () => (await import('./fr')).frMessages`. A folder is loaded when its language
 * is first chosen.
 */
export const CATALOGUES: Record<string, () => Promise<ResourceLanguage>> = {};
