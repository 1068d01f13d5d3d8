import i18next, { type Resource } from 'i18next';
import { initReactI18next } from 'react-i18next';

import common from '@/locales/en/common.json';

/** Languages with texts of their own. Each catalogue is loaded when its language is first chosen. */
const CATALOGUES: Record<string, () => Promise<{ default: Resource[string] }>> = {
  en: () => import('@/locales/en'),
};

/**
 * The one translation instance. It starts with the English texts that the request layer
 * may need at once; the others come with the first `changeLanguage`.
 */
export const i18n = i18next.createInstance();

void i18n.use(initReactI18next).init({
  lng: 'en',
  fallbackLng: 'en',
  defaultNS: 'common',
  resources: { en: { common } },
  interpolation: { escapeValue: false },
  react: { useSuspense: false },
  initAsync: false,
  showSupportNotice: false,
});

const loaded = new Set<string>();

async function loadCatalogue(code: string): Promise<void> {
  const load = CATALOGUES[code];
  if (!load || loaded.has(code)) return;
  const { default: catalogue } = await load();
  for (const [namespace, texts] of Object.entries(catalogue)) {
    i18n.addResourceBundle(code, namespace, texts, true, true);
  }
  loaded.add(code);
}

/** Shows every text in the language; codes without a catalogue show English. */
export async function changeLanguage(code: string): Promise<void> {
  await Promise.all([loadCatalogue('en'), loadCatalogue(code)]);
  await i18n.changeLanguage(code);
}
