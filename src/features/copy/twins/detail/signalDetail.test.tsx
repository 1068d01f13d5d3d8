import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { containerRef } from '@/core/navigation/navigationRef';
import { readPendingNavigation } from '@/core/pendingNavigation';
import { saveUuidReferrerMapping } from '@/core/referrers';
import { clearToken } from '@/store/session';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import SignalDetailScreen from '../../standard/SignalDetailScreen';

// The pictures have tests of their own; what they say to screen readers stands beside them.
jest.mock('@/components/charts/ChartSurface', () => ({ __esModule: true, default: () => null }));

const DETAIL = '/api/follow/detail';
const SAFETY = '/api/member/safety_guarantee_tip_info';

runSandbox('perTest');

const signalOf = (name: string) =>
  sandbox.copying().signals.find(({ profile }) => profile.name === name)!;

function open(name: string, params?: { referrer_code: string }) {
  openScreens(
    {
      originPlatformSignalDetails: SignalDetailScreen,
      thisplatform: null,
      login: null,
      away: null,
    },
    { id: String(signalOf(name).id), ...params },
  );
}

const follow = () => press('Follow Now');

test('A member goes on to copy the signal for whoever has brought them to it', async () => {
  await signIn('trader');
  await saveUuidReferrerMapping(String(signalOf('Gold Hours').id), 'noted');
  open('Gold Hours', { referrer_code: 'from the route' });
  await screen.findByText('35 USD/Month');
  expect(screen.getByText('Sven Dahl')).toBeOnTheScreen();
  await screen.findByText('Trading Statistics');

  await follow();
  await waitFor(() => expect(containerRef.getCurrentRoute()?.name).toBe('thisplatform'));
  expect(containerRef.getCurrentRoute()?.params).toEqual({
    detailData: expect.objectContaining({ signal_name: 'Gold Hours', fee: 35 }),
    referrer_code: 'noted',
  });
});

test('A visitor signs in first, and finds the way back', async () => {
  await act(() => clearToken());
  open('Quiet Majors', { referrer_code: 'friend' });
  await follow();
  await waitFor(() => expect(containerRef.getCurrentRoute()?.name).toBe('login'));
  expect(await readPendingNavigation()).toEqual({
    screen: 'originPlatformSignalDetails',
    params: { id: String(signalOf('Quiet Majors').id), referrer_code: 'friend' },
    followType: 'OriginPlatform',
  });
});

test('A newcomer is led from step to step, and what they did elsewhere counts at once', async () => {
  const { id } = await signIn('newcomer');
  const asked = (['account', 'kyc', 'security'] as const).map((name) =>
    jest.spyOn(globalDialogs[name], 'open').mockReturnValue(true),
  );
  const goAwayAnd = async (change: () => void) => {
    await act(async () => containerRef.dispatch(StackActions.push('away')));
    change();
    await act(async () => containerRef.goBack());
  };
  open('Gold Hours');
  await follow();
  await waitFor(() => expect(asked.map(({ mock }) => mock.calls.length)).toEqual([1, 0, 0]));

  await goAwayAnd(() =>
    sandbox.faults.set(SAFETY, {
      reply: { code: 200, data: { first_pay_time: 1_700_000_000 } },
    }),
  );
  await follow();
  await waitFor(() => expect(asked[1]).toHaveBeenCalled());

  await goAwayAnd(() =>
    sandbox.faults.set('/api/member/info', {
      reply: { code: 200, data: { id, kyc_status: 9, bind_withdraw_password: 0 } },
    }),
  );
  await waitFor(async () => {
    await follow();
    expect(asked[2]).toHaveBeenCalled();
  });
});

test('A press waits until it is known whether the member has deposited, which is never guessed', async () => {
  await signIn('trader');
  const askDeposit = jest.spyOn(globalDialogs.account, 'open').mockClear();
  const { arrived, release } = sandbox.faults.hold(SAFETY);
  open('Gold Hours');
  await arrived;
  await follow();
  expect(screen.getByRole('button', { name: 'Follow Now' })).toBeBusy();
  await act(async () => release());
  await waitFor(() => expect(containerRef.getCurrentRoute()?.name).toBe('thisplatform'));

  // Whoever asks in vain leaves it to the server.
  sandbox.faults.set(SAFETY, { drop: true });
  await act(async () => containerRef.goBack());
  await follow();
  await waitFor(() => expect(containerRef.getCurrentRoute()?.name).toBe('thisplatform'));
  expect(askDeposit).not.toHaveBeenCalled();
});

test('A signal that could not be loaded says so, and shows no figures', async () => {
  sandbox.faults.set(DETAIL, { drop: true, times: 1 });
  open('Gold Hours');
  await screen.findByText('Failed to get signal details');
  expect(screen.queryByText(/^0/)).toBeNull();
  expect(screen.queryByRole('button', { name: 'Follow Now' })).toBeNull();
  await press('Retry');
  await screen.findByText('35 USD/Month');
});

test('The trades are those of the signal that the record names', async () => {
  const { id: signal_id } = signalOf('Gold Hours');
  sandbox.faults.set(DETAIL, { reply: { code: 200, data: { signal_id } } });
  openScreens({ originPlatformSignalDetails: SignalDetailScreen }, { id: 'shared' });
  fireEvent.press(await screen.findByRole('tab', { name: 'Orders' }));
  await screen.findByRole('button', { name: /XAUUSD/ });
});

test('A link leads from one signal to another, which begins in translation', async () => {
  open('Langsam und stetig');
  await press('Original');
  await screen.findByText('Langsam und stetig');

  const { arrived, release } = sandbox.faults.hold(DETAIL);
  await act(async () => containerRef.setParams({ id: String(signalOf('Gold Hours').id) } as never));
  await arrived;
  // The former name must not stand over the next signal, nor come back with a late reply.
  expect(screen.queryByText('Langsam und stetig')).toBeNull();
  await act(async () =>
    containerRef.setParams({ id: String(signalOf('Langsam und stetig').id) } as never),
  );
  await screen.findByText('Slow and Steady');
  await act(async () => release());
  expect(screen.queryByText('Gold Hours')).toBeNull();
  expect(screen.getByText('Slow and Steady')).toBeOnTheScreen();
});
