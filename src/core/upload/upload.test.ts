import axios from 'axios';

import type { FormFile } from '@/platform/formFile';
import { encodeJpeg } from '@/platform/imageResize';

import { startSandbox, type Sandbox } from '../../../sandbox/server';
import { connectBestDomain } from '../links';
import { Toast } from '../toast';

import { DEFAULT_FILE_TYPES, getSupportedMimeTypes, validateFileType } from './fileTypes';
import { formatFileSize, prepareFile } from './prepareFile';
import { uploadFile } from './uploadFile';

jest.mock('@/platform/imageResize', () => ({ encodeJpeg: jest.fn() }));
jest.mock('@/platform/formFile', () => ({
  toFormValue: async ({ name, type }: FormFile) => new File(['receipt'], name, { type }),
}));

const showToast = jest.spyOn(Toast, 'show').mockImplementation(() => {});
const encode = jest.mocked(encodeJpeg);
const limits = { fileTypes: DEFAULT_FILE_TYPES, maxSize: 10 };
const MEGABYTE = 1024 * 1024;

test.each([
  ['photo', 'image/heic-sequence', true],
  ['letter.PDF', '', true],
  ['notes.txt', 'text/plain', false],
  ['image', '', false],
])('%s of type "%s" is taken: %s', (name, mimeType, isTaken) => {
  expect(validateFileType({ name, mimeType }, DEFAULT_FILE_TYPES)).toBe(isTaken);
});

test('the file picker offers the wanted kinds only', () => {
  expect(getSupportedMimeTypes(DEFAULT_FILE_TYPES, ['pdf'])).toEqual(['application/pdf']);
  expect(getSupportedMimeTypes(DEFAULT_FILE_TYPES, ['image', 'pdf'])).toHaveLength(11);
});

test.each([
  [0, '0 Bytes'],
  [1023, '1023 Bytes'],
  [1536, '1.5 KB'],
  [10 * MEGABYTE, '10 MB'],
])('%d bytes read %s', (bytes, text) => expect(formatFileSize(bytes)).toBe(text));

describe('prepareFile', () => {
  beforeEach(() => {
    jest.clearAllMocks();
    encode.mockResolvedValue({ uri: 'file:///new.jpg', width: 1920, height: 1080, size: MEGABYTE });
  });

  test.each([
    [4000, 1920],
    [1200, undefined],
    [undefined, 1920],
  ])('a picture %s wide is scaled to %s and becomes a JPEG', async (width, newWidth) => {
    const uri = 'file:///cache/my%20receipt.PNG?id=1';
    const item = await prepareFile({ uri, width, mimeType: 'image/png', size: 12e6 }, limits);
    expect(encode).toHaveBeenCalledWith(uri, 0.85, newWidth);
    expect(item).toMatchObject({ name: 'my receipt.jpg', type: 'image/jpeg', size: '1 MB' });
  });

  test('a picture that cannot be compressed goes as it is, unless the server could not read it', async () => {
    encode.mockRejectedValue(new Error('unreadable'));
    const png = { uri: 'file:///a.png', name: 'a.png', mimeType: 'image/png' };
    await expect(prepareFile(png, limits)).resolves.toMatchObject({ name: 'a.png', uri: png.uri });
    expect(showToast).toHaveBeenCalledTimes(1);
    const heic = { uri: 'file:///a.HEIC', name: 'a.HEIC' };
    await expect(prepareFile(heic, limits)).rejects.toThrow('unreadable');
  });

  test('takes a file of which the phone knows neither type nor size', async () => {
    const letter = { uri: 'content://cloud/1', name: 'letter.pdf', mimeType: null, size: null };
    await expect(prepareFile(letter, limits)).resolves.toMatchObject({ type: '', size: '0 Bytes' });
  });

  test.each([
    ['notes.txt', 1, 'Only Image, PDF formats are supported'],
    ['big.pdf', 10 * MEGABYTE + 1, 'big.pdf (exceeds 10MB)'],
  ])('refuses %s', async (name, size, message) => {
    await expect(prepareFile({ uri: 'file:///x', name, size }, limits)).rejects.toThrow(message);
  });
});

describe('uploadFile', () => {
  const PATH = '/api/upload/upload_file';
  let sandbox: Sandbox;
  beforeAll(async () => {
    sandbox = await startSandbox();
    connectBestDomain(() => sandbox.url);
  });
  afterAll(() => sandbox.close());
  beforeEach(() => sandbox.faults.clear());

  const upload = (size = 7) =>
    uploadFile({ uri: 'file:///a', name: 'a b.pdf', size, mimeType: 'application/pdf' }, PATH);

  test('stores the file, which its address then shows', async () => {
    const post = jest.spyOn(axios, 'post');
    const { data } = await upload();
    expect(post.mock.lastCall?.[2]?.headers).toMatchObject({ 'Accept-Language': 'en' });
    expect(data.file_path).toMatch(/a%20b\.pdf$/);
    await expect(axios.get(data.file_path)).resolves.toMatchObject({ data: 'receipt' });
  });

  test.each([
    ['700 KB', 700 * 1024, 118],
    ['an unknown size', 0, 250],
    ['100 MB', 100 * MEGABYTE, 599],
  ])('%s has the time that a slow line takes', async (_, size, seconds) => {
    const post = jest.spyOn(axios, 'post');
    await upload(size);
    const { timeout = 0 } = post.mock.lastCall![2]!;
    expect(timeout).toBeGreaterThan(seconds * 1000);
    expect(timeout).toBeLessThanOrEqual(600_000);
  });

  test.each([
    [{ reply: { code: 401, message: 'Please log in' } }, 'Please log in'],
    [{ reply: {}, status: 502 }, 'System busy, please try again later'],
    [{ reply: { code: 200, message: 'success', data: null } }, 'Upload failed'],
    [{ drop: true }, 'Network error, please check your network and try again'],
  ])('rejects %j with a message for the user', async (fault, message) => {
    sandbox.faults.set(PATH, fault);
    await expect(upload()).rejects.toMatchObject({ message });
  });
});
