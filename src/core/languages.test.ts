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

test.each(['cimode', 'constructor', 'en\r\nX-Evil: 1', 'xx', ''])(
  '%j counts as English',
  (code) => {
    expect(knownLanguage(code)).toBe('en');
  },
);
