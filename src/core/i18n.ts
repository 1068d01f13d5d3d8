import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';

import { CATALOGUES } from '@/locales/catalogues';
import { enMessages } from '@/locales/en';

import { knownLanguage } from './languages';

/** The one translation instance. English is always there: it answers for what a language lacks. */
export const i18n = i18next.createInstance();

void i18n.use(initReactI18next).init({
  lng: 'en',
  fallbackLng: 'en',
  ns: Object.keys(enMessages),
  defaultNS: 'common',
  resources: { en: enMessages },
  interpolation: { escapeValue: false },
  react: { useSuspense: false },
  initAsync: false,
  showSupportNotice: false,
});

/** Shows every text in the language; codes without a catalogue show English. */
export async function changeLanguage(code: string): Promise<void> {
  // Some texts mean something else to the library, and an earlier version may have stored one.
  const language = knownLanguage(code);
  const catalogue = await CATALOGUES[language]?.();
  if (catalogue) i18n.store.data[language] = catalogue;
  await i18n.changeLanguage(language);
}
