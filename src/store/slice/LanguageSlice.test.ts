import { i18n } from '@/core/i18n';
import { CATALOGUES } from '@/locales/catalogues';
import { storage } from '@/platform/storage';

import { store } from '..';

import { initLanguage, selectLanguage, setLanguage } from './LanguageSlice';

// As Android 14 and earlier name Indonesian.
jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageCode: 'in', languageTag: 'id-ID' }],
}));

const languages = async () => [
  i18n.language,
  selectLanguage(store.getState()),
  await storage.getItem('lang'),
];

test('the last language chosen wins, however long an earlier one takes to load', async () => {
  let arrive = () => {};
  jest
    .spyOn(CATALOGUES, 'fr')
    .mockReturnValue(new Promise((resolve) => (arrive = () => resolve({ default: {} }))));
  const french = store.dispatch(setLanguage('fr'));
  await store.dispatch(setLanguage('ar'));
  arrive();
  await french;
  await expect(languages()).resolves.toEqual(['ar', 'ar', 'ar']);
});

test('a language that cannot be loaded changes nothing', async () => {
  await store.dispatch(setLanguage('ru'));
  jest.spyOn(CATALOGUES, 'th').mockRejectedValue(new Error('Offline'));
  await store.dispatch(setLanguage('th'));
  await expect(languages()).resolves.toEqual(['ru', 'ru', 'ru']);
});

test('a start without the texts of the stored language names the one that shows', async () => {
  await i18n.changeLanguage('en');
  await storage.setItem('lang', 'th');
  store.dispatch(setLanguage.fulfilled('th', '', 'th'));
  const texts = jest.spyOn(CATALOGUES, 'th').mockRejectedValue(new Error('Offline'));
  await store.dispatch(initLanguage());
  await expect(languages()).resolves.toEqual(['en', 'en', 'th']);
  texts.mockResolvedValue({ default: {} });
  await store.dispatch(initLanguage());
  await expect(languages()).resolves.toEqual(['th', 'th', 'th']);
});

test('a phone in Indonesian starts in Indonesian', async () => {
  await storage.removeItem('lang');
  await store.dispatch(initLanguage());
  await expect(languages()).resolves.toEqual(['id', 'id', 'id']);
});
