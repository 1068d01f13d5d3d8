import { buildLandingPromoLink, buildPictureCode, buildVideoCode } from './snippets';

test.each([
  ['https://a.example/go', 'X 1', 'https://a.example/go?ref=X+1'],
  ['https://a.example/go?ref=old&lang=en#top', 'X1', 'https://a.example/go?ref=X1&lang=en#top'],
  [' https://a.example/go ', ' ', 'https://a.example/go'],
  ['a.example/go', 'X 1', 'a.example/go?ref=X%201'],
  ['a.example/go?lang=en', 'X1', 'a.example/go?lang=en&ref=X1'],
  ['https://a.example/go.png', 'X1', ''],
  ['', 'X1', ''],
])('%j promotes with %j by %j', (address, code, link) =>
  expect(buildLandingPromoLink(address, code)).toBe(link),
);

const link = {
  host: 'https://a.example',
  partnerCode: 'P7',
  inviteCode: 'G1',
  language: 'en',
  platform: 'mt5',
  picture: 'https://a.example/a.png',
  width: '728',
  height: '90',
};

test.each([
  [
    'a banner',
    link,
    '<a href="https://a.example/links/intl/lang/en/platform/mt5/code/P7/promotion/G1"><img src="https://a.example/a.png" width="728" height="90" alt="" /></a>',
  ],
  [
    'a GIF of a partner without groups',
    { ...link, language: '', inviteCode: '' },
    '<a href="https://a.example/links/intl/lang//platform/mt5/code/P7"><img src="https://a.example/a.png" width="728" height="90" alt="" /></a>',
  ],
  [
    'a value with quotes',
    { ...link, picture: 'a.png" onload="x()' },
    '<a href="https://a.example/links/intl/lang/en/platform/mt5/code/P7/promotion/G1"><img src="a.png&quot; onload=&quot;x()" width="728" height="90" alt="" /></a>',
  ],
])('embeds %s', (_, values, code) => expect(buildPictureCode(values)).toBe(code));

test('embeds a video with its flags', () =>
  expect(buildVideoCode(link.host, { loop: true, muted: false, autoplay: true })).toBe(
    '<a href="https://a.example?loop=true&muted=false&autoplay=true"></a>',
  ));
