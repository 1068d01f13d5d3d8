import { knownLanguage, matchDeviceLanguage } from './languages';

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

test.each([
  ['zhTw', 'zhTw'],
  ['zh-CN', 'zhCn'],
  ['pt-BR', 'pt'],
  ['EN', 'en'],
  ['cimode', undefined],
  ['constructor', undefined],
  ['en\r\nX-Evil: 1', undefined],
  ['', undefined],
])('%j means %s', (code, language) => {
  expect(knownLanguage(code)).toBe(language);
});
