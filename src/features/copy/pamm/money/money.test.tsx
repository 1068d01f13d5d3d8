import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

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

async function pay(): Promise<void> {
  // The first account and the rate come with the sheet.
  await screen.findByText(/your available balance [\d,]+\.\d\d USD/);
  fireEvent.changeText(screen.getByPlaceholderText(AMOUNT), '500');
  fireEvent.changeText(screen.getByLabelText('Fund Password'), '123456');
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
