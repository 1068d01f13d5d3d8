import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { FUNDING_SCENE, getMyWalletList } from '@/core/api/fundingApi';
import { appEvents } from '@/core/events';
import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import PammDetailScreen from '../detail/PammDetailScreen';

// The pictures have tests of their own.
jest.mock('@/components/charts/ChartSurface', () => ({ __esModule: true, default: () => null }));

const requests: string[] = [];
runSandbox('perTest', (line) => requests.push(line));
beforeEach(() => {
  requests.length = 0;
});
const countOf = (path: string) => requests.filter((line) => line.includes(path)).length;

const APPLY = '/api/pamm/apply';
const DETAIL = '/api/pamm/detail';
const SIGN = '/api/pamm/sign_lpoa';
const AMOUNT = 'Enter subscription amount';

const idOf = (name: string) =>
  sandbox.pamm().products.find(({ profile }) => profile.name === name)!.uuid;

/** As a link does that leads from the page of a product to another one. */
const follow = (name: string) =>
  act(async () => containerRef.setParams({ pammId: idOf(name) } as never));

/** Goes from the page of a product to the sheet for its money. */
async function subscribe(): Promise<void> {
  await press('Subscribe Now');
  await screen.findByPlaceholderText(AMOUNT);
}

/** Opens the page of a product whose power of attorney the member has signed, and its sheet. */
async function openProduct(): Promise<void> {
  await signIn('trader');
  openScreens({ pammDetail: PammDetailScreen }, { pammId: idOf('Harbour Income') });
  await subscribe();
}

async function fill(): Promise<void> {
  // The first account and the rate come with the sheet.
  await screen.findByText(/your available balance [\d,]+\.\d\d USD/);
  fireEvent.changeText(screen.getByPlaceholderText(AMOUNT), '500');
  fireEvent.changeText(screen.getByLabelText('Fund Password'), '123456');
}

async function pay(): Promise<void> {
  await fill();
  await press('Confirm Subscription');
}

test('An investment without an answer may have been made: the member is sent to look, not to pay again', async () => {
  await openProduct();
  sandbox.faults.set(APPLY, { drop: true });
  await pay();
  await waitFor(() => expect(infos).toHaveLength(1));
  expect(infos[0]?.content).toMatch(/“Application Records”/);
  await waitFor(() => expect(screen.queryByPlaceholderText(AMOUNT)).toBeNull());
  expect(countOf(APPLY)).toBe(1);
  // What the product can still take tells whether it was made.
  await waitFor(() => expect(countOf(DETAIL)).toBe(2));
});

test('An account that is gone gives way to none unseen, and another one wants its own amount', async () => {
  await openProduct();
  await fill();
  const { data } = await getMyWalletList({ scene: FUNDING_SCENE.SUBSCRIBE });
  const [gone, next] = data!.mt;
  sandbox.faults.set('/api/cash/get_my_wallet_list', {
    reply: { code: 200, data: { ...data, mt: data!.mt.slice(1) } },
  });
  act(() => void appEvents.emit('money:moved'));
  await screen.findByText('Please select', {}, { timeout: 5000 });
  expect(screen.queryByText(new RegExp(`${gone!.login}`))).toBeNull();
  await press('Confirm Subscription');
  expect(countOf(APPLY)).toBe(0);

  await press('Please select');
  fireEvent.press(await screen.findByRole('radio', { name: new RegExp(`${next!.login}`) }));
  expect(screen.getByPlaceholderText(AMOUNT)).toHaveDisplayValue('');
  expect(screen.getByLabelText('Fund Password')).toHaveDisplayValue('');
});

test('A power of attorney that is nowhere to be found was not signed, and is offered again', async () => {
  await signIn('trader');
  openScreens({ pammDetail: PammDetailScreen }, { pammId: idOf('Two Oceans') });
  sandbox.faults.set(SIGN, { drop: true, times: 1 });
  await press('Subscribe Now');
  fireEvent.press(await screen.findByRole('checkbox'));
  await press('Agree and Sign');
  await waitFor(() => expect(toasts.at(-1)).toBe('Failed to sign the agreement'));
  expect(infos).toEqual([]);
  await press('Agree and Sign');
  await screen.findByPlaceholderText(AMOUNT);
});

test('A power of attorney is signed once, also by a sheet that was closed and opened again, which leads on', async () => {
  await signIn('trader');
  openScreens({ pammDetail: PammDetailScreen }, { pammId: idOf('Two Oceans') });
  const { arrived, release } = sandbox.faults.hold(SIGN);
  await press('Subscribe Now');
  fireEvent.press(await screen.findByRole('checkbox'));
  await press('Agree and Sign');
  await arrived;
  await follow('Harbour Income');
  await waitFor(() => expect(screen.queryByText('Agree and Sign')).toBeNull());
  await follow('Two Oceans');
  await press('Subscribe Now');
  const sign = await screen.findByRole('button', { name: 'Agree and Sign' });
  expect(sign).toBeBusy();
  fireEvent.press(sign);
  release();
  await screen.findByPlaceholderText(AMOUNT);
  expect(countOf(SIGN)).toBe(1);
});

test('A late answer is told, and leaves the sheet of another product open', async () => {
  await openProduct();
  const { arrived, release } = sandbox.faults.hold(APPLY);
  await pay();
  await arrived;
  fireEvent.press(screen.getByRole('button', { name: 'Confirm Subscription', busy: true }));

  // A link leads to another product meanwhile, and another one back.
  await follow('Rhine Balanced');
  await waitFor(() => expect(screen.queryByPlaceholderText(AMOUNT)).toBeNull());
  await follow('Harbour Income');
  await subscribe();
  expect(screen.getByRole('button', { name: 'Confirm Subscription' })).toBeBusy();
  await follow('Rhine Balanced');
  await subscribe();
  expect(screen.getByRole('button', { name: 'Confirm Subscription' })).not.toBeBusy();
  const balance = (await screen.findByText(/your available balance [\d,]+\.\d\d EUR/)).props
    .children;

  release();
  await waitFor(() => expect(toasts).toContain('Subscription submitted successfully'));
  screen.getByPlaceholderText(AMOUNT);
  // The money has left the account that this sheet would take it from too.
  await waitFor(() => expect(screen.queryByText(balance)).toBeNull(), { timeout: 5000 });
  await screen.findByText(/your available balance [\d,]+\.\d\d EUR/);
  expect(countOf(APPLY)).toBe(1);
});
