import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';

import { writeClipboard } from '@/platform/clipboard';
import { keepFiles } from '@/testing/files';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import MinePublicizeScreen from './MinePublicizeScreen';

jest.mock('@/platform/clipboard', () => ({ writeClipboard: jest.fn(async () => {}) }));
jest.mock('@/platform/fileCache', () => ({ openFileCache: jest.fn() }));
jest.mock('@/platform/Video', () => ({ Video: () => null }));

runSandbox('perTest');
beforeEach(async () => {
  jest.clearAllMocks();
  await signIn('partner');
  openScreens({ minePublicize: MinePublicizeScreen });
  await screen.findAllByRole('button', { name: 'Get Code' });
});

const buttons = (name: string | RegExp) => screen.queryAllByRole('button', { name });
const count = (name: string | RegExp) => buttons(name).length;
const press = (name: string | RegExp, index = 0) => fireEvent.press(buttons(name)[index]!);
const openTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const pictures = () =>
  screen
    .UNSAFE_getAllByType(Image)
    .flatMap(({ props }) => /promotion\/(.+)\.\w+$/.exec(props.source.uri)?.[1] ?? []);
const code = () => screen.getByLabelText('Code').props.value as string;

test('rows keep their buttons until those of the new tab come, and go when these fail', async () => {
  const landings = sandbox.faults.hold('/api/promo/material/landings_filters');
  openTab('Landing');
  await act(() => landings.arrived);
  expect(count('Get Code')).toBeGreaterThan(0);
  landings.release();
  await waitFor(() => expect(count('Promo Link')).toBeGreaterThan(0));
  expect(count(/Get Code|Download/)).toBe(0);

  sandbox.faults.set('/api/promo/material/logos_filters', { reply: { code: 500 }, times: 1 });
  openTab('Logo');
  await waitFor(() => expect(count('Promo Link')).toBe(0));
  press('Retry');
  await waitFor(() => expect(count('Download')).toBeGreaterThan(0));
});

test('offers the filters of its own tab alone, and forgets what was chosen on another', async () => {
  press('All Sizes');
  fireEvent.press(await screen.findByRole('radio', { name: '160x600' }));
  await waitFor(() => expect(pictures()).toContain('banners/indices-160x600-en'));
  expect(pictures().filter((name) => !name.includes('160x600'))).toEqual([]);

  const options = sandbox.faults.hold('/api/promo/search/gifs_filters');
  openTab('GIF');
  await act(() => options.arrived);
  press('All Sizes');
  expect(screen.queryAllByRole('radio')).toEqual([]);
  options.release();
  expect(await screen.findByRole('radio', { name: '320x50' })).toBeTruthy();
  expect(screen.queryByRole('radio', { name: '160x600' })).toBeNull();
  await waitFor(() => expect(pictures()).toContain('gifs/gold-320x50-en'));
});

test('hands a file to the system under its own name and type, one at a time', async () => {
  const { shared } = keepFiles();
  openTab('GIF');
  await waitFor(() => expect(pictures()).toContain('gifs/gold-320x50-en'));
  press('Download');
  press('Download', 1);
  await waitFor(() => expect(buttons('Download')[1]).toBeEnabled());
  expect(shared).toMatchObject([{ name: 'gold-320x50-en.gif', mimeType: 'image/gif' }]);
  expect(shared[0]!.content.toString('latin1', 0, 6)).toBe('GIF89a');

  sandbox.faults.set('/promotion/gifs/gold-320x50-es.gif', { drop: true });
  press('Download', 1);
  await waitFor(() => expect(toasts).toEqual(['Download and Save Failed: socket hang up']));
  expect(shared).toHaveLength(1);
});

test('gives no code before its picture and groups have come, and then that of the chosen group', async () => {
  const late = sandbox.faults.hold('/api/promo/item_list');
  press('Get Code', 2);
  await act(() => late.arrived);
  await screen.findByRole('button', { name: 'Invite Group: Live 1/Standard' });
  press('Cancel');

  const groups = sandbox.faults.hold('/api/member/get_invite_url_new');
  press('Get Code');
  await act(() => groups.arrived);
  late.release();
  await screen.findByRole('button', { name: 'Size: 728x90' });
  expect(code()).toBe('');
  expect(buttons('Copy')[0]).toBeDisabled();
  groups.release();
  await waitFor(() => expect(code()).toContain('gold-728x90-en.png'));

  press(/^Invite Group/);
  fireEvent.press(await screen.findByRole('radio', { name: 'Raw' }));
  press(/^Size/);
  fireEvent.press(await screen.findByRole('radio', { name: '300x250' }));
  await waitFor(() => expect(code()).toContain('/promotion/R'));
  expect(code()).toContain('gold-300x250-en.png" width="300" height="250"');
  press('Copy');
  await waitFor(() => expect(toasts).toEqual(['Copy Success']));
  expect(jest.mocked(writeClipboard).mock.calls).toEqual([[code()]]);
});

test('a code that comes as a number goes into the link', async () => {
  const invite_info = [{ tag: 'Standard', code: 1002 }];
  sandbox.faults.set('/api/member/get_invite_url_new', {
    reply: {
      code: 200,
      data: { invite_list: [{ server_id: 1, exchange_name: 'A', invite_info }] },
    },
  });
  openTab('Landing');
  await waitFor(() => expect(count('Promo Link')).toBeGreaterThan(0));
  press('Promo Link');
  await screen.findByDisplayValue(/ref=1002$/);
});

test('asks again for groups that could not be loaded, and has no link without any', async () => {
  const path = '/api/member/get_invite_url_new';
  openTab('Landing');
  await waitFor(() => expect(count('Promo Link')).toBeGreaterThan(0));
  sandbox.faults.set(path, { drop: true, times: 1 });
  press('Promo Link');
  await waitFor(() => expect(count('Retry')).toBe(1));
  sandbox.faults.set(path, { reply: { code: 200, data: { invite_list: [] } } });
  press('Retry');
  expect(await screen.findByDisplayValue('--')).toBeTruthy();
  expect(screen.getByText('No promo link available, cannot copy')).toBeTruthy();
  expect(buttons(/View|Copy/).map((button) => button.props.accessibilityState?.disabled)).toEqual([
    true,
    true,
  ]);
});
