import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { containerRef } from '@/core/navigation/navigationRef';
import { openFileCache } from '@/platform/fileCache';
import type { FileCache } from '@/platform/fileCache.types';
import { clearToken } from '@/store/session';
import { keepFiles } from '@/testing/files';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import { readZip } from '../../../sandbox/readZip';

import DownloadCenterScreen from './DownloadCenterScreen';

jest.mock('@/platform/fileCache', () => ({ openFileCache: jest.fn() }));

runSandbox('perTest');
beforeEach(() => signIn('partner'));

async function open() {
  openScreens({ downloadCenter: DownloadCenterScreen });
  await screen.findByRole('button', { name: /^Retry/ });
}

const rows = () => screen.getAllByRole('checkbox');
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('a visitor is asked to sign in', async () => {
  await act(clearToken);
  openScreens({ downloadCenter: DownloadCenterScreen, login: null });
  press('Login');
  expect(containerRef.getCurrentRoute()?.name).toBe('login');
  expect(toasts).toEqual([]);
});

test('several files come as one archive, which says what it lacks', async () => {
  const { shared } = keepFiles();
  await open();
  // The second has failed to be exported.
  for (const index of [0, 1, 2, 3]) fireEvent.press(rows()[index]!);
  sandbox.faults.set('/api/download_center/file', { status: 500, reply: {}, times: 1 });
  press('Download');
  await waitFor(() => expect(toasts).toContain('Packed 2/3 files'));
  expect(shared).toEqual([
    expect.objectContaining({ mimeType: 'application/zip', uti: 'public.zip-archive' }),
  ]);
  expect(readZip(shared[0]!.content)).toHaveLength(2);
});

test.each<[string, Partial<FileCache> | null, string]>([
  ['no folder', null, 'This device does not support saving files'],
  ['no share sheet', { canShare: async () => false }, 'This device does not support file sharing'],
  [
    'no room',
    {
      append() {
        throw new Error('full');
      },
    },
    'Failed to open download link',
  ],
])('a phone with %s says so', async (_, cache, message) => {
  if (cache) keepFiles(cache);
  else jest.mocked(openFileCache).mockReturnValue(null);
  await open();
  fireEvent.press(rows()[0]!);
  press('Download');
  await waitFor(() => expect(toasts).toContain(message));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Download' })).toBeEnabled());
});

test('a refused deletion keeps the selection, and deleted files stay away', async () => {
  await open();
  press('Delete');
  expect(toasts).toContain('Please select files to delete');
  const name = String(rows()[0]!.props['aria-label']);
  fireEvent.press(rows()[0]!);
  press('Delete');
  const refusal = { code: 500, message: 'Not now' };
  sandbox.faults.set('/api/download_center/batch_delete', { reply: refusal, times: 1 });
  press('Confirm Delete');
  await waitFor(() => expect(toasts).toContain('Not now'));

  // The server's list is slower than its deletion.
  const { arrived, release } = sandbox.faults.hold('/api/download_center/list');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm Delete' })).toBeEnabled());
  press('Confirm Delete');
  await waitFor(() => expect(toasts).toContain('Deleted successfully'));
  await arrived;
  expect(screen.queryAllByLabelText(name)).toHaveLength(0);
  await act(async () => release());
  await waitFor(() => expect(rows()).toHaveLength(10));
});

test('a list that could not be loaded is not taken for an empty one', async () => {
  const refusal = { code: 500, message: 'Busy' };
  sandbox.faults.set('/api/download_center/list', { reply: refusal, times: 1 });
  await open();
  press('Retry');
  await waitFor(() => expect(rows()).toHaveLength(10));
});

test('a refused retry is told of; that the login has ended is not, which the member reads anyway', async () => {
  await open();
  const retry = async (code: number) => {
    const reply = { code, message: '' };
    const { arrived, release } = sandbox.faults.hold('/api/download_center/retry', { reply });
    const [button] = screen.getAllByRole('button', { name: 'Retry' });
    fireEvent.press(button!);
    await act(() => arrived);
    expect(button).toBeDisabled();
    release();
    await waitFor(() => expect(button).toBeEnabled());
  };
  await retry(500);
  expect(toasts).toEqual(['Retry failed']);
  sandbox.faults.set('/api/pub/refresh_token', { reply: { code: 1 } });
  await retry(401);
  expect(toasts).toEqual(['Retry failed']);
});
