import { act, fireEvent, screen } from '@testing-library/react-native';

import { crossFollowApi } from '@/core/api/followApi';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import CopySetupScreen from '../cross/CopySetupScreen';

import { CROSS_COPY } from './cross';
import { toSetupSignal } from './follower/subscriptions/toSetup';

runSandbox('perTest');

/** Changes the trader's copy that runs on an account at another broker. */
async function openEdit() {
  const { data } = await crossFollowApi.getCopies({ page: 1, page_size: 100, status: 1 });
  const copy = data.list.find(({ signal_name }) => signal_name === 'Harbour Lights')!;
  openScreens(
    { crossPlatform: CopySetupScreen },
    { type: 'crossPlatformEdit', detailData: toSetupSignal(copy) },
  );
}

test('a copy stays on its account at another broker', async () => {
  await signIn('trader');
  await openEdit();
  await screen.findByText(/Contoso \| 5200200/, undefined, { timeout: 9000 });
  await press(/^Follow Account/);
  expect(await screen.findByRole('radio', { checked: true })).toHaveTextContent(/Contoso/);
});

test('what the member has chosen meanwhile counts more', async () => {
  await signIn('trader');
  const late = sandbox.faults.hold('/api/exchange/follow_ext_my_account');
  await openEdit();
  await late.arrived;
  await press(/^Follow Account/);
  fireEvent.press(await screen.findByRole('radio', { name: /Main/ }));
  await act(async () => late.release());

  await press(/^Follow Account/);
  fireEvent.press(screen.getByText('External Account'));
  await screen.findByRole('radio', { name: /Contoso/, checked: false });
  // It stands behind the sheet.
  expect(screen.getByText(/Main \| 8010010/, { includeHiddenElements: true })).toBeTruthy();
});

test('what a follower has paid is added in decimals', () => {
  const paid = { total_performace_fee: 0.1, freeze_sub_fee: '0.2' };
  expect(CROSS_COPY.releases.paidInAll(paid)).toBe(0.3);
});
