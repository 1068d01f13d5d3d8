import { isHeard, outsideLink, staysInside, type WebPage } from './webPages';

const WIDGETS = process.env.EXPO_PUBLIC_REWARDS_WIDGET_ORIGIN!;
const PAYOUT = 'https://payout.example/form?id=1';
const STRANGER = 'https://stranger.example/';

const details = { type: 'iframe_message', data: { field: 'bank_no', value: '1' } };
const paid = { type: 'payment_success' };
const ask = { type: 'RETURNINGAI_WIDGET_REQUEST_TOKEN' };

test.each<[boolean, WebPage, string, unknown, string]>([
  [true, 'payout', 'the payout page', details, 'https://payout.example'],
  [false, 'payout', 'a stranger', details, STRANGER],
  [false, 'payout', 'an origin that only begins alike', details, 'https://payout.example.evil/'],
  [false, 'payout', 'a page without an origin', details, 'null'],
  [
    false,
    'payout',
    'a stranger in a borrowed envelope',
    { origin: PAYOUT, data: details },
    STRANGER,
  ],
  [true, 'payment', 'a bank that ends the payment', paid, STRANGER],
  [true, 'payment', 'its own window', { origin: STRANGER, data: paid }, STRANGER],
  [true, 'payment', 'an end with details', { ...paid, data: { id: 1 } }, STRANGER],
  [false, 'payment', 'the bare word', 'payment_success', STRANGER],
  [false, 'payment', 'a bank that says more', details, STRANGER],
  [true, 'reward', 'a widget', { origin: WIDGETS, data: ask }, `${WIDGETS}/a`],
  [true, 'reward', 'a widget in a browser', ask, WIDGETS],
  [false, 'reward', 'another message', { origin: WIDGETS, data: paid }, WIDGETS],
  [false, 'reward', 'a foreign frame in the page', { origin: STRANGER, data: ask }, WIDGETS],
  [false, 'reward', 'a page that has been left', { origin: WIDGETS, data: ask }, STRANGER],
  [false, 'identityCheck', 'anything', paid, PAYOUT],
])('heard: %p on a %s page, %s', (expected, page, _, message, speaker) => {
  expect(isHeard(page, JSON.stringify(message), speaker, PAYOUT)).toBe(expected);
});

test.each<[WebPage, string, 'inside' | undefined | string]>([
  ['payment', 'https://bank.example/3ds', 'inside'],
  ['payment', 'about:blank', 'inside'],
  ['payment', 'bank-app://pay?id=1', 'bank-app://pay?id=1'],
  ['payment', 'intent://pay?id=1#Intent;package=a.b;scheme=bank-app;end', 'bank-app://pay?id=1'],
  ['payment', 'intent:pay#now#Intent;SCHEME=bank-app;S.scheme=other;end', 'bank-app:pay#now'],
  ['payment', 'MyApp://withdraw', undefined],
  ['payment', 'intent://withdraw#Intent;scheme=myapp;end', undefined],
  ['payment', 'intent://broker.example/withdraw#Intent;scheme=https;end', undefined],
  ['payment', 'file:///data/app', undefined],
  ['article', 'https://news.example/', 'https://news.example/'],
  ['article', 'mailto:help@broker.example', 'mailto:help@broker.example'],
  ['article', 'myapp://withdraw', undefined],
  ['chart', 'file:///chart.html', 'inside'],
  ['chart', 'https://stranger.example/', undefined],
])('a link of a %s page to %s leads to %s', (page, url, expected) => {
  const end = staysInside(page, url) ? 'inside' : outsideLink(page, url, ['myapp', null]);
  expect(end).toBe(expected);
});

test('a page cannot stop the app with one long link', () => {
  const start = performance.now();
  outsideLink('payment', `intent:${'#Intent;'.repeat(20_000)}`, []);
  expect(performance.now() - start).toBeLessThan(1000);
});
