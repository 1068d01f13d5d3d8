import { appendUrlParam, buildAgreementViewerUrl, connectBestDomain, getBestDomain } from './links';

test('the viewer is on the chosen domain and gets the file address encoded', () => {
  const own = process.env.EXPO_PUBLIC_API_PROD;
  expect(getBestDomain()).toBe(own);
  expect(buildAgreementViewerUrl()).toBe(`${own}/pdfs/web/viewer.html?file=`);

  connectBestDomain(() => 'api.one.example');
  expect(getBestDomain()).toBe('https://api.one.example');
  expect(buildAgreementViewerUrl('https://files.example/a b.pdf?x=1&y=2')).toBe(
    'https://api.one.example/pdfs/web/viewer.html?file=https%3A%2F%2Ffiles.example%2Fa%20b.pdf%3Fx%3D1%26y%3D2',
  );
});

test.each<[Parameters<typeof appendUrlParam>, string]>([
  [['https://a.example', 'b c'], 'https://a.example?url=b%20c'],
  [['https://a.example?x=1', 'b', 'ref'], 'https://a.example?x=1&ref=b'],
  [['https://a.example', ''], 'https://a.example'],
  [[undefined, 'b'], ''],
])('appendUrlParam(...%j) is %s', (args, url) => {
  expect(appendUrlParam(...args)).toBe(url);
});
