import { isLanguageCode, matchDeviceLanguage } from './languages';

test.each([
  ['zh', 'zhCn'],
  ['ar', 'ar'],
  ['in', 'india'],
  ['vi', 'en'],
  ['ja', 'en'],
  ['la', 'la'],
  [null, 'en'],
])('a phone in %j starts in %s', (device, code) => {
  expect(matchDeviceLanguage(device)).toBe(code);
});

test('a code that could break a request header is refused', () => {
  expect(['zhCn', 'pt-BR'].every(isLanguageCode)).toBe(true);
  expect(['', 'en\r\nX-Evil: 1', 'en;q=1', 'é'].some(isLanguageCode)).toBe(false);
});
