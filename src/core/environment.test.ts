import {
  getBaseURL,
  normalizeAppEnv,
  parseChannel,
  versionToCode,
  withHttpsProtocol,
} from './environment';

test.each([
  [' STAGING ', 'stag'],
  ['production', 'prod'],
  ['testing', 'test'],
  ['dev', 'prod'],
  ['', 'prod'],
])('environment name %j is %s', (text, key) => {
  expect(normalizeAppEnv(text)).toBe(key);
});

test('reads channels whole or not at all', () => {
  expect(parseChannel('uat-android-apk')).toEqual({ appEnv: 'uat', buildTarget: 'android-apk' });
  expect(parseChannel('uat-android-apk2')).toBeNull();
  expect(parseChannel('dev-ios')).toBeNull();
});

test('production takes the chosen host, with or without a scheme', () => {
  expect(getBaseURL('api.one.example')).toBe('https://api.one.example');
  expect(withHttpsProtocol('http://api.one.example')).toBe('http://api.one.example');
  expect(getBaseURL()).toBe(process.env.EXPO_PUBLIC_API_PROD);
});

test('the older version number is not the version code', () => {
  expect(['2.15.1', '1.10.0', '2.0.0'].map(versionToCode)).toEqual([3501, 2000, 2000]);
});
