import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { File } from 'expo-file-system';
import { useState, type ComponentProps } from 'react';
import { Text } from 'react-native';

import { Toast } from '@/core/toast';
import type { UploadedFileItem } from '@/core/upload/prepareFile';
import { uploadFile } from '@/core/upload/uploadFile';
import { pickDocument, pickPicture, type PickedFile } from '@/platform/filePicker';
import { store } from '@/store';
import { clearToken, setLoginInfo } from '@/store/slice/AuthSlice';

import { ModernFileUploader } from './ModernFileUploader';

jest.mock('@/platform/filePicker');
jest.mock('@/core/upload/uploadFile');

const FILE_PATH = 'https://files.example/letter.pdf';
const ARRIVED = { code: 200, message: '', data: { file_path: FILE_PATH } };
const letter = { uri: 'file:///letter.pdf', name: 'letter.pdf', size: 2048 };
const stored = { id: 1, type: '', file_path: FILE_PATH, ...letter } as unknown as UploadedFileItem;
const showToast = jest.spyOn(Toast, 'error').mockImplementation(() => {});
const onUploadStatusChange = jest.fn();
const picker = jest.mocked(pickDocument);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  store.dispatch(clearToken());
  picker.mockResolvedValue(letter);
  jest.mocked(uploadFile).mockResolvedValue(ARRIVED);
});
afterEach(() => jest.useRealTimers());

function Form({ files = [], ...rest }: { files?: UploadedFileItem[] } & Uploader) {
  const [selectedFiles, setFiles] = useState(files);
  return (
    <ModernFileUploader
      uploadTypes={['pdf']}
      selectedFiles={selectedFiles}
      onUploadStatusChange={onUploadStatusChange}
      onFilesChange={setFiles}
      {...rest}
    />
  );
}
type Uploader = ComponentProps<typeof ModernFileUploader>;

const press = (label: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByText(label)));

test('sends the picked file, adds it to the list and takes it out again', async () => {
  render(<Form />);
  await press('Upload File');
  expect(uploadFile).toHaveBeenCalledTimes(1);
  expect(onUploadStatusChange.mock.calls).toEqual([[true], [false]]);
  screen.getByText('letter.pdf');
  screen.getByText('1/3');
  fireEvent.press(screen.getByRole('button', { name: 'Remove letter.pdf' }));
  expect(screen.queryByText('letter.pdf')).toBeNull();
});

test.each([
  ['has arrived', 'success', async () => ARRIVED],
  ['has failed', 'error', () => Promise.reject(new Error('No network'))],
] as const)('a member hears that a file %s, and nobody else does', async (_, kind, answer) => {
  const tell = jest.spyOn(Toast, kind).mockImplementation(() => {});
  jest.mocked(uploadFile).mockImplementationOnce(answer);
  render(<Form />);
  await press('Upload File');
  expect(tell).toHaveBeenCalledTimes(1);

  let end = () => {};
  jest
    .mocked(uploadFile)
    .mockReturnValueOnce(new Promise<void>((resolve) => (end = resolve)).then(answer));
  act(() => jest.advanceTimersByTime(1000));
  await press('Upload File');
  store.dispatch(setLoginInfo({ token: 'of the next member' }));
  await act(async () => end());
  expect(tell).toHaveBeenCalledTimes(1);
});

test('a file that failed stays in sight until it is tried again or given up', async () => {
  const refusal = { code: 500, message: 'No space left', data: null };
  jest.mocked(uploadFile).mockRejectedValueOnce(refusal).mockRejectedValueOnce(refusal);
  const onUploadError = jest.fn();
  render(<Form onUploadError={onUploadError} />);
  await press('Upload File');
  screen.getByText('No space left');
  screen.getByText('letter.pdf');
  expect(screen.queryByText('1/3')).toBeNull();
  expect(onUploadError).toHaveBeenCalledWith(expect.anything(), refusal);
  fireEvent.press(screen.getByRole('button', { name: 'Remove letter.pdf' }));
  expect(screen.queryByText('letter.pdf')).toBeNull();

  act(() => jest.advanceTimersByTime(1000));
  await press('Upload File');
  await press('Retry');
  screen.getByText('1/3');
  expect(screen.queryByText('No space left')).toBeNull();
});

test('a file in a cloud is fetched while the upload shows, and once for all tries', async () => {
  picker.mockResolvedValue({ ...letter, uri: 'content://cloud/letter' });
  let arrive = () => {};
  const fetching = jest.spyOn(File.prototype, 'copy').mockImplementation(
    (copy) =>
      new Promise((resolve) => {
        arrive = () => resolve((copy as File).write('letter'));
      }),
  );
  jest.mocked(uploadFile).mockRejectedValueOnce(new Error('No network'));
  render(<Form />);
  await press('Upload File');
  screen.getByText('Uploading...');
  await act(async () => arrive());
  await press('Retry');
  screen.getByText('1/3');
  expect(fetching).toHaveBeenCalledTimes(1);
  const sent = jest.mocked(uploadFile).mock.calls.map(([{ uri }]) => uri);
  expect(sent).toEqual([sent[0], expect.stringMatching(/^file:.*\/DocumentPicker\//)]);
});

test('a file that nobody would take is not offered for another try', async () => {
  picker.mockResolvedValue({ ...letter, name: 'letter.txt' });
  render(<Form />);
  await press('Upload File');
  screen.getByText('Only Image, PDF formats are supported');
  expect(screen.queryByText('Retry')).toBeNull();
});

test('without the upload the file has no address to be shown from', async () => {
  render(<Form autoUpload={false} />);
  await press('Upload File');
  await press('letter.pdf');
  expect(uploadFile).not.toHaveBeenCalled();
  expect(showToast).toHaveBeenCalledWith('PDF file path is missing');
});

test('an open picker is given up after half a minute, yet its file still counts', async () => {
  let choose = (_: PickedFile) => {};
  picker.mockReturnValue(new Promise((resolve) => (choose = resolve)));
  render(<Form />);
  await press('Upload File');
  screen.getByText('Picking file...');
  act(() => jest.advanceTimersByTime(30_000));
  expect(showToast).toHaveBeenCalledWith('File selection timeout, please try again');
  screen.getByText('Upload File');
  await act(async () => choose(letter));
  screen.getByText('letter.pdf');
});

test('a long look at the files is no timeout, though timers wake before the picker answers', async () => {
  let choose = (_: PickedFile) => {};
  picker.mockReturnValue(new Promise((resolve) => (choose = resolve)));
  render(<Form />);
  await press('Upload File');
  act(() => jest.runOnlyPendingTimers());
  await act(async () => choose(letter));
  screen.getByText('letter.pdf');
  act(() => jest.advanceTimersByTime(30_000));
  expect(showToast).not.toHaveBeenCalled();
});

test('a full list disables the button, and a trigger of its own says why', async () => {
  const { rerender } = render(<Form files={[stored]} maxCount={1} />);
  await press('Limit reached (1)');
  rerender(
    <Form maxCount={1}>
      <Text>Attach</Text>
    </Form>,
  );
  await press('Attach');
  expect(showToast.mock.calls).toEqual([['You can upload up to 1 files']]);
  expect(picker).not.toHaveBeenCalled();
});

test('repeated presses open one picker', async () => {
  jest.mocked(pickPicture).mockResolvedValue(null);
  render(<Form uploadTypes={['image']} />);
  await press('Upload Image');
  await press('Upload Image');
  expect(pickPicture).toHaveBeenCalledTimes(1);
  act(() => jest.advanceTimersByTime(1000));
  await press('Upload Image');
  expect(pickPicture).toHaveBeenCalledTimes(2);
});
