import { renderHook } from '@testing-library/react-native';
import { useTranslation } from 'react-i18next';

import { changeLanguage, i18n } from './i18n';

jest.mock('@/locales/catalogues', () => ({
  CATALOGUES: { fr: async () => ({ default: { common: { cancel: 'Annuler' } } }) },
}));

/** Reads keys that the catalogue lacks, too. */
const read = (key: string, options?: Record<string, unknown>) => i18n.t(key as 'cancel', options);

test.each([
  ['an entry of a list', 'common:datePicker.quick.3', undefined, 'This Week'],
  ['past the end of a list', 'common:datePicker.quick.9', undefined, 'datePicker.quick.9'],
  ['a key without text', 'order:tabs.none', undefined, 'tabs.none'],
  ['its reader’s own text', 'order:tabs.none', { defaultValue: 'Here' }, 'Here'],
  ['an empty text', 'assets:lowRetreat', undefined, ''],
  ['an unfilled placeholder', 'register:resendTemplate', undefined, 'Resend in {{count}}s'],
  [
    'values as they are',
    'common:fileTooLarge',
    { name: '<a> & $t(cancel).png', max: 5 },
    '<a> & $t(cancel).png (exceeds 5MB)',
  ],
  [
    'names that look like a part of the text',
    'common:fileTooLarge',
    { name: '{{max}}{{- max}}\u202E.png', max: 5 },
    '{{max}}{{- max}}.png (exceeds 5MB)',
  ],
  ['one form for any number', 'order:tradeMessage.totalOrders', { count: 1 }, 'Total 1 orders'],
])('shows %s', (_, key, options, text) => {
  expect(read(key, options)).toBe(text);
});

test('a language shows its own texts, and English where it has none', async () => {
  const shown = () => [i18n.t('cancel'), i18n.t('confirm'), i18n.t('tabs:price')];
  expect(shown()).toEqual(['Cancel', 'Confirm', 'Market']);
  await changeLanguage('fr');
  expect(shown()).toEqual(['Annuler', 'Confirm', 'Market']);
  for (const code of ['de', 'cimode', 'constructor']) {
    await changeLanguage(code);
    expect(shown()).toEqual(['Cancel', 'Confirm', 'Market']);
  }
});

test('a screen with several namespaces reads bare keys in the first alone', () => {
  const { result } = renderHook(() => useTranslation(['deposit', 'common']));
  const t = result.current.t as typeof read;
  expect([t('tips.title'), t('gotIt'), t('common:gotIt')]).toEqual(['Tips', 'gotIt', 'Got it']);
});
