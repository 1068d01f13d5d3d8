import {
  extractIbInviteCodeFromUrl,
  isShortLinkInvite,
  parseAttributionPayload,
  parseDeepLinkUrlParams,
} from './context';

const SHORT_LINK = 'https://go.broker.example/x';

test('reads a link by every name that a field may have', () => {
  const link =
    'https://a.example/p?inviteCode=%20AB%201%20&c=spring&pid=mail&media_source=web&track2=b&id=9&action=&af_sub1=x&af_sub1=y';
  expect(parseDeepLinkUrlParams(link)).toEqual({
    deep_link_url: link,
    invitation_code: 'AB 1',
    campaign: 'spring',
    media_source: 'mail',
    af_sub2: 'b',
    uuid: '9',
  });
  expect(parseDeepLinkUrlParams('my secret password')).toEqual({});
});

test("the link inside a report goes before the report's own fields", () => {
  const link = `${SHORT_LINK}?deep_link_sub1=LINK&c=spring`;
  const data = {
    link,
    deep_link_sub1: 'DATA',
    campaign: 'autumn',
    media_source: 'ads',
    af_sub1: 7,
  };
  expect(parseAttributionPayload({ status: 'success', data })).toEqual({
    deep_link_url: link,
    deep_link_sub1: 'LINK',
    invitation_code: 'LINK',
    campaign: 'spring',
    media_source: 'ads',
  });
  expect(parseAttributionPayload({ deepLink: { af_dp: 'app://x' } })).toEqual({
    deep_link_url: 'app://x',
  });
  expect(parseAttributionPayload(null)).toEqual({});
});

test.each([
  ['https://a.example/?deep_link_sub1=SUB&invitation_code=CODE', 'CODE'],
  ['https://a.example/?deep_link_sub1=SUB', 'SUB'],
  ['https://a.example/?x=1&ref=A%20B&y=2', 'A B'],
  ['https://a.example/?ref=A1#top', 'A1'],
  ['HTTPS://A.EXAMPLE/?REF=A1', 'A1'],
  ['https://a.example/#/login/register?ref=A1', 'A1'],
  ['https://a.example/?ref=A1，送100美金', 'A1'],
  ['https://a.example/?ref=A1%E3%80%82%E9%80%81', 'A1'],
  ['https://a.example/?ref=%E0%A4', null],
  ['https://a.example/?xref=1', null],
  ['', null],
])('the invitation code of %j is %j', (link, code) => {
  expect(extractIbInviteCodeFromUrl(link)).toBe(code);
});

test.each([
  [`${SHORT_LINK}?pid=a&deep_link_sub1=`, true],
  ['HTTPS://GO.BROKER.EXAMPLE/x?deep_link_sub1=A', true],
  [`${SHORT_LINK}?my_deep_link_sub1=A`, false],
  ['https://a.example/?deep_link_sub1=A', false],
])('%s is a short-link invitation: %s', (text, expected) => {
  expect(isShortLinkInvite(text)).toBe(expected);
});
