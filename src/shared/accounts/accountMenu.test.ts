import { maskEmail } from './maskEmail';
import { menuEntries } from './menuEntries';

const ALWAYS = 'info readonlyPassword tradingPassword rename';

test.each([
  ['a live account', { real: '1', account_type: '0', is_single: 0 }, `transfer ${ALWAYS} archive`],
  ['a demo account', { real: 0, account_type: 0, is_single: 0 }, `${ALWAYS} archive`],
  ['a signal account', { real: 1, account_type: 0, is_single: 1 }, `${ALWAYS} archive`],
  ['the same told as text', { real: 1, account_type: 0, is_single: '1' }, `${ALWAYS} archive`],
  ['an own-platform signal', { real: 1, account_type: 9, is_single: 0 }, `transfer ${ALWAYS}`],
  ['a PAMM account', { real: 1, account_type: '10', is_single: 0 }, ALWAYS],
])('what can be done with %s', (_what, account, actions) => {
  expect(menuEntries(account).map(({ action }) => action)).toEqual(actions.split(' '));
});

test.each([
  ['trader@demo.example', 't*****@demo.example'],
  ['ab@c.d', 'a*****'],
  ['', ''],
])('the address "%s" shows as "%s"', (email, shown) => {
  expect(maskEmail(email)).toBe(shown);
});
