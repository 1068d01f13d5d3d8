import { changeLanguage } from '../i18n';

import { figuresInOrder } from './figuresInOrder';

it.each([
  ['en', 'from 2026-11-24 to 2026-12-24', 'from 2026-11-24 to 2026-12-24'],
  ['ar', '2026-11-24 إلى 2026-12-24', '\u200F\u200E2026-11-24 إلى \u200E2026-12-24'],
  ['fa', 'سود: -21.00 USD', '\u200Fسود: \u200E-21.00 USD'],
  ['ug', '-21.00', '\u200E-21.00'],
])('in %s, %s stays in order', async (language, line, shown) => {
  await changeLanguage(language);
  expect(figuresInOrder(line)).toBe(shown);
});
