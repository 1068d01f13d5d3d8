import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import axios from 'axios';

import { TestRoot } from '@/components/TestRoot';
import { connectClient, updateBaseURL } from '@/core/http/client';
import { Toast } from '@/core/toast';
import { openFileCache } from '@/platform/fileCache';
import type { FileCache, FileSharing } from '@/platform/fileCache.types';
import { getLogin, setToken } from '@/store/session';

import { readZip } from '../../../sandbox/readZip';
import { startSandbox, type Sandbox } from '../../../sandbox/server';

import DownloadCenterScreen from './DownloadCenterScreen';

jest.mock('@/platform/fileCache', () => ({ openFileCache: jest.fn() }));

/** A phone's own one needs the phone. */
globalThis.fetch = async (address) => {
  const options = { responseType: 'arraybuffer', validateStatus: null } as const;
  const { status, data } = await axios.get<Buffer>(String(address), options);
  return { ok: status === 200, status, arrayBuffer: async () => data } as unknown as Response;
};

const Stack = createNativeStackNavigator();
const said = jest.fn();
for (const tone of ['success', 'error', 'warning'] as const) {
  jest.spyOn(Toast, tone).mockImplementation(said);
}

let sandbox: Sandbox;
beforeEach(async () => {
  said.mockClear();
  sandbox = await startSandbox();
  updateBaseURL(sandbox.url);
  connectClient({ getLogin });
  await act(() => setToken(sandbox.broker.signIn(sandbox.broker.members[0]!)));
});
afterEach(() => sandbox.close());

/** A phone's folder, with what was shared from it. */
function keepFiles(options: Partial<FileCache> = {}) {
  const files = new Map<string, Buffer>();
  const shared: (FileSharing & { content: Buffer })[] = [];
  jest.mocked(openFileCache).mockReturnValue({
    folder: 'file:///cache/',
    append: (uri, base64) =>
      void files.set(
        uri,
        Buffer.concat([files.get(uri) ?? Buffer.alloc(0), Buffer.from(base64, 'base64')]),
      ),
    remove: (uri) => void files.delete(uri),
    canShare: async () => true,
    share: async (uri, sharing) => void shared.push({ ...sharing, content: files.get(uri)! }),
    ...options,
  });
  return { files, shared };
}

async function open() {
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="downloadCenter" component={DownloadCenterScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: TestRoot },
  );
  await screen.findByRole('button', { name: /^Retry/ });
}

const rows = () => screen.getAllByRole('checkbox');
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('several files come as one archive, which says what it lacks and leaves nothing behind', async () => {
  const { files, shared } = keepFiles();
  await open();
  // The second has failed to be exported.
  for (const index of [0, 1, 2, 3]) fireEvent.press(rows()[index]!);
  sandbox.faults.set('/api/download_center/file', { status: 500, reply: {}, times: 1 });
  press('Download');
  await waitFor(() => expect(said).toHaveBeenCalledWith('Packed 2/3 files'));
  expect(shared).toEqual([
    expect.objectContaining({ mimeType: 'application/zip', uti: 'public.zip-archive' }),
  ]);
  expect(readZip(shared[0]!.content)).toHaveLength(2);
  expect(files.size).toBe(0);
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
  await waitFor(() => expect(said).toHaveBeenCalledWith(message));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Download' })).toBeEnabled());
});

test('a refused deletion keeps the selection, and deleted files stay away', async () => {
  await open();
  press('Delete');
  expect(said).toHaveBeenCalledWith('Please select files to delete');
  const name = String(rows()[0]!.props['aria-label']);
  fireEvent.press(rows()[0]!);
  press('Delete');
  const refusal = { code: 500, message: 'Not now' };
  sandbox.faults.set('/api/download_center/batch_delete', { reply: refusal, times: 1 });
  press('Confirm Delete');
  await waitFor(() => expect(said).toHaveBeenCalledWith('Not now'));

  // The server's list is slower than its deletion.
  const { arrived, release } = sandbox.faults.hold('/api/download_center/list');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm Delete' })).toBeEnabled());
  press('Confirm Delete');
  await waitFor(() => expect(said).toHaveBeenCalledWith('Deleted successfully'));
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
