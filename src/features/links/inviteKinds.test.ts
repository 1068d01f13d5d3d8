/*
 * Runs the link rules over tables of texts and expected answers. The first tables settle which web
 * links bring visitors, which hosts are the broker's and what a path invites to. The later ones
 * build on that: a link is cut out of a chat message, then its product and referrer are read.
 */
import {
  findInvitingLink,
  isOwnLink,
  isPromotionLink,
  kindOfCopiedLink,
  parseCopyNavigationPayload,
} from './inviteKinds';

// Path and query keys decide, so /login/register inside the value of `to` does not count. The
// whole text must be one http or https link: a password copied behind it makes the match fail.
test.each([
  ['https://a.example/login/register?x=1', true],
  ['https://a.example/en/pamm/pamm-signal/pamm-details', true],
  ['https://a.example/?ref=A1', true],
  ['https://a.example/?pid=mail&c=spring', true],
  ['correct horse battery staple', false],
  ['ref=A1', false],
  ['app://x?ref=A1', false],
  ['https://a.example/reset?token=secret&id=7', false],
  ['https://a.example/go?to=/login/register', false],
  ['https://a.example/?ref=A1 my-password', false],
])('%s brings visitors: %s', (text, expected) => {
  expect(isPromotionLink(text)).toBe(expected);
});

// The host is compared whole. In the row with @ it is evil.example, as what stands before the sign
// is user information.
test.each([
  ['https://www.broker.example/?ref=A1', true],
  ['https://go.broker.example/x', true],
  ['https://www.broker.example.evil.example/', false],
  ['https://www.broker.example@evil.example/', false],
  ['see www.broker.example', false],
])("%s is one of the broker's links: %s", (text, expected) => {
  expect(isOwnLink(text)).toBe(expected);
});

test.each([
  ['https://a.example/login/register', 'register'],
  ['https://GO.broker.example/x?a=1&deep_link_sub1=A', 'register'],
  ['https://a.example/copy-trading/qel-copy/all-signal/signal-details', 'smartCopyTrading'],
  ['https://a.example/copy-trading/in-platform-copy/signal-details', 'standardMT4MT5'],
  ['https://a.example/copy-trading/out-platform-copy/signal-details', 'spanPlatform'],
  ['https://a.example/pamm/pamm-signal/pamm-details', 'pamm'],
  ['https://a.example/pamm', undefined],
])('%s invites to %s', (text, kind) => {
  expect(kindOfCopiedLink(text)).toBe(kind);
});

const INVITE = 'https://www.broker.example/login/register?ref=S1002';
/**
 * Brackets, commas and 夏 stay in the link because a further parameter, &deep_link_sub1=, follows
 * within 99 characters.
 */
const CAMPAIGN = 'https://www.broker.example/?c=Promo(July),[new];夏|x&deep_link_sub1=X1';
const PRODUCT = 'https://www.broker.example/copy-trading/qel-copy/signal-details?uuid=5';

// Between two bracketed campaign links the cut falls at ], since the search for a further
// parameter stops at the ? of the second link. The store's link is passed over even with ref=x, as
// its host is not the broker's.
test.each([
  [INVITE, INVITE],
  [`Register here: ${INVITE}.`, INVITE],
  [`注册：${INVITE}，送100美金`, INVITE],
  [`注册${INVITE}送100美金`, INVITE],
  [`Register (${INVITE}), get $100!`, INVITE],
  [`${INVITE}(with $100),hurry`, INVITE],
  [`[${INVITE}](${INVITE})`, INVITE],
  [`<a href="${INVITE}">Join</a>`, INVITE],
  [`Join (${CAMPAIGN}), get $100!`, CAMPAIGN],
  [`[${CAMPAIGN}](${CAMPAIGN})`, CAMPAIGN],
  [`{"link":"${INVITE}","next":"&a=1"}`, INVITE],
  [`Join:*${INVITE}*`, INVITE],
  [`_${INVITE}_`, INVITE],
  [`${INVITE}~~\nsee you`, INVITE],
  [`\u200e${INVITE}\u200f\u00a0`, INVITE],
  [`App: https://store.example/app?id=7\nThen ${INVITE}`, INVITE],
  [`https://store.example/app,${INVITE}`, INVITE],
  [
    `See https://www.broker.example/ and ${PRODUCT}&referrer_code=R%201.`,
    `${PRODUCT}&referrer_code=R%201`,
  ],
  [
    'Https://WWW.Broker.example/login/register?ref=A1!',
    'Https://WWW.Broker.example/login/register?ref=A1',
  ],
  ['Try www.broker.example/login/register?ref=A1.', 'www.broker.example/login/register?ref=A1'],
  [
    'App: https://store.example/?ref=x, us: https://www.broker.example/?ref=A1.',
    'https://www.broker.example/?ref=A1',
  ],
  [
    'HTTPS://WWW.BROKER.EXAMPLE/LOGIN/REGISTER?REF=A1',
    'HTTPS://WWW.BROKER.EXAMPLE/LOGIN/REGISTER?REF=A1',
  ],
  ['https://www.broker.example/login/register%3Fref%3DS1002', INVITE],
  ['S1002', undefined],
  ['https://store.example/app?id=7', undefined],
])('%s invites by %s', (message, link) => {
  expect(findInvitingLink(message)).toBe(link);
});

/**
 * The id ends up encoded twice, in%20ner as in%2520ner, so it needs decoding again after it is cut
 * out of the redirect.
 */
const inner = encodeURIComponent('https://b.example/p?id=in%20ner&referrer_code=R2');

// Product and referrer are looked for in the wrapped link first, then in the outer one; uuid goes
// before id.
test.each([
  ['https://a.example/?uuid=1&id=2&referrer_code=R1', '1', 'R1'],
  ['https://a.example/?id=2', '2', null],
  [`https://a.example/?uuid=1&referrer_code=R1&redirect=${inner}`, 'in ner', 'R2'],
  ['https://a.example/?uuid=1&referrer_code=R1&redirect=%2525E0', '1', 'R1'],
  ['no link', null, null],
])('%s names the product %s and the referrer %s', (link, uuid, referrer_code) => {
  expect(parseCopyNavigationPayload(link)).toEqual({ uuid, referrer_code });
});
