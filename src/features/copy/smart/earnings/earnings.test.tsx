import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import EarningsScreen from './EarningsScreen';

const LIST = '/api/follow1/my_share_and_invite_sum';
const EXPORT = '/api/follow1/export_my_share_and_invite_sum';

runSandbox('perTest');

async function open() {
  await signIn('trader');
  openScreens({ recommend: EarningsScreen, personalDownloadCenter: null });
}

test('lists by status, and does not take a failure for nobody', async () => {
  sandbox.faults.set(LIST, { reply: { code: 500, message: 'Down' }, times: 1 });
  await open();
  await press('Retry');
  await screen.findByText('Golden Ratio');
  expect(screen.getByText('12')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('tab', { name: 'Stopped' }));
  await screen.findByText('Atlantic');
  expect(screen.queryByText('Golden Ratio')).toBeNull();
});

test('an export over the limits leads from the choice of copies to shorter ranges', async () => {
  const data = { total: 12_000, max_total: 10_000 };
  sandbox.faults.set(EXPORT, { reply: { code: 500, message: 'Too many', data }, times: 1 });
  await open();
  await press('Export Details');
  await press('Confirm Export');
  await screen.findByText('Exceeds 10,000 record limit');
  await waitFor(() => expect(screen.queryByText('Copy Status')).toBeNull());
  await press('Back');

  await press('Export Details');
  fireEvent.press(await screen.findByRole('radio', { name: 'Stopped' }));
  await press('Confirm Export');
  await screen.findByText(/^Export.*[Ss]ubmitted/);
});
