import { changeLanguage } from '../i18n';

import { withColon } from './withColon';

test('French sets a colon apart from its label', async () => {
  expect(withColon('Fee')).toBe('Fee:');
  await changeLanguage('fr');
  expect(withColon('Frais')).toBe('Frais\u00A0:');
});
