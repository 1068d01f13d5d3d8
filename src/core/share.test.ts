import { File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';

import { isSharingAvailable, shareFile, shareImage, shareJSON, sharePDF, shareText } from './share';

jest.mock('expo-sharing', () => ({ isAvailableAsync: jest.fn(), shareAsync: jest.fn() }));

const available = jest.mocked(isAvailableAsync);
const sheet = jest.mocked(shareAsync);

beforeEach(() => {
  jest.clearAllMocks();
  available.mockResolvedValue(true);
});

test.each([
  ['text', () => shareText('file:///a'), 'text/plain', '分享'],
  ['a picture', () => shareImage('file:///a'), 'image/*', '分享图片'],
  ['a titled picture', () => shareImage('file:///a', 'Invite'), 'image/*', 'Invite'],
  ['a PDF', () => sharePDF('file:///a'), 'application/pdf', '分享PDF'],
  ['a file', () => shareFile('file:///a', 'text/csv'), 'text/csv', '分享文件'],
])('%s goes to the share sheet', async (_, share, mimeType, dialogTitle) => {
  await share();
  expect(sheet.mock.calls).toEqual([['file:///a', { mimeType, dialogTitle }]]);
});

test('a value is kept as a readable file and shared', async () => {
  await shareJSON({ a: 1 }, 'a.json');
  const file = new File(Paths.document, 'a.json');
  expect(file.textSync()).toBe('{\n  "a": 1\n}');
  expect(sheet).toHaveBeenCalledWith(file.uri, {
    mimeType: 'application/json',
    dialogTitle: '分享数据',
  });
});

test('without a share sheet nothing happens, and a failure is handed on', async () => {
  available.mockResolvedValueOnce(false);
  await shareImage('file:///a');
  expect(sheet).not.toHaveBeenCalled();

  const failure = new Error('no app');
  sheet.mockRejectedValueOnce(failure);
  await expect(shareImage('file:///a')).rejects.toBe(failure);

  available.mockRejectedValueOnce(failure);
  expect(await isSharingAvailable()).toBe(false);
});
