import i18next, { type PostProcessorModule } from 'i18next';
import { initReactI18next } from 'react-i18next';

import { CATALOGUES } from '@/locales/catalogues';
import { enMessages } from '@/locales/en';

import { asItsWordsRun } from './format/leftToRight';
import { knownLanguage } from './languages';

/** The one translation instance. English is always there: it answers for what a language lacks. */
export const i18n = i18next.createInstance();

const BRACE = '\uE000';
const TURN = '\uE001';

/**
 * Members give names to products. Braces in a name would be filled from the sentence around it, and
 * marks that turn the reading direction would turn that too. Each is held back by one letter until
 * the sentence stands, since the library counts them.
 */
const holdBack = (value: string): string =>
  value.replaceAll('{', BRACE).replace(/[\u202A-\u202E\u2066-\u2069]/g, TURN);

const finish: PostProcessorModule = {
  type: 'postProcessor',
  name: 'finish',
  process: (line: string) => asItsWordsRun(line.replaceAll(BRACE, '{').replaceAll(TURN, '')),
};

void i18n
  .use(initReactI18next)
  .use(finish)
  .init({
    lng: 'en',
    fallbackLng: 'en',
    ns: Object.keys(enMessages),
    defaultNS: 'common',
    resources: { en: enMessages },
    interpolation: { escape: holdBack },
    postProcess: finish.name,
    react: { useSuspense: false },
    initAsync: false,
    showSupportNotice: false,
  });

let choices = 0;

/**
 * Shows every text in the language; codes without a catalogue show English. `store` runs as soon as
 * the texts are there, before they show. False if another language was chosen while they loaded.
 */
export async function changeLanguage(code: string, store?: () => Promise<void>): Promise<boolean> {
  const choice = ++choices;
  // Some texts mean something else to the library, and an earlier version may have stored one.
  const language = knownLanguage(code) ?? 'en';
  const catalogue = await CATALOGUES[language]?.();
  if (choice !== choices) return false;
  if (catalogue) i18n.store.data[language] = catalogue.default;
  await store?.();
  await i18n.changeLanguage(language);
  return true;
}
