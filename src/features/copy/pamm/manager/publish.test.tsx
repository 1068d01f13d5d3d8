import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { containerRef } from '@/core/navigation/navigationRef';
import { NavigationService } from '@/core/navigation/NavigationService';
import { openScreens } from '@/testing/openScreens';
import { press, pressBack } from '@/testing/press';
import { infos, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import PublishScreen from './PublishScreen';

runSandbox('perTest');

async function choose(from: string, to: string): Promise<void> {
  await press(from);
  fireEvent.press(await screen.findByRole('radio', { name: to }));
  await screen.findByRole('button', { name: to });
}

/** What the second step needs. */
async function fill(): Promise<void> {
  const fields = {
    'PAMM Name': 'Calm Waters',
    'Trading Introduction': 'Gold, twice a week.',
    'Performance Fee': '12,5',
  };
  for (const [label, text] of Object.entries(fields)) {
    fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  fireEvent.press(await screen.findByRole('radio', { name: 'Weekly' }));
}

test('a product runs in a currency that its account can have, and is not published twice unawares', async () => {
  sandbox.book.hold();
  await signIn('trader');
  openScreens({ releasePamm: null, publishPamm: PublishScreen });
  act(() => NavigationService.navigate('publishPamm'));
  await choose('USD', 'USC');
  await choose('STD', 'ECN');
  await screen.findByRole('button', { name: 'USD' });
  await press('Continue');

  await fill();
  await pressBack();
  await screen.findByRole('button', { name: 'USD' });
  await press('Continue');
  const { length: count } = sandbox.pamm().products;
  sandbox.faults.set('/api/v2/pamm/publish', { drop: true, times: 1 });
  await press('Confirm Publish');
  await waitFor(() => expect(infos[0]?.content).toMatch(/Look at “My Release” before/));
  expect(sandbox.pamm().products).toHaveLength(count);
  expect(containerRef.getCurrentRoute()?.name).toBe('publishPamm');

  await press('Confirm Publish');
  await screen.findByText(/You have successfully published PAMM/);
  expect(sandbox.pamm().products.slice(count)).toMatchObject([
    { account: { currency: 'USD' }, terms: { performace_fee: 12.5 } },
  ]);
  await press('View');
  expect(containerRef.getCurrentRoute()?.name).toBe('releasePamm');
});

test('a product can be published whatever the keys under which the choices come', async () => {
  const data = { main: { id: 101, name: 'Main' } };
  sandbox.faults.set('/api/pamm/mt_server_list', { reply: { code: 200, data } });
  sandbox.faults.set('/api/v2/pamm/settle_type_list', {
    reply: { code: 200, data: { month_end: null } },
  });
  await signIn('trader');
  openScreens({ publishPamm: PublishScreen });
  await screen.findByRole('button', { name: 'Main' });
  await press('Continue');
  await screen.findByRole('radio', { name: /last week/i });
});

test('whoever has left the form hears that the product was published, and publishes nothing before', async () => {
  await signIn('trader');
  const open = async () => {
    openScreens({ publishPamm: PublishScreen });
    await screen.findByRole('button', { name: 'STD' });
    await press('Continue');
  };
  await open();
  await fill();
  const { arrived, release } = sandbox.faults.hold('/api/v2/pamm/publish');
  await press('Confirm Publish');
  await arrived;
  // Whoever corrected something now would believe that it had gone out.
  fireEvent.press(screen.getByRole('radio', { name: 'Daily' }));
  expect(screen.getByRole('radio', { name: 'Weekly' })).toBeChecked();
  screen.unmount();
  await open();
  expect(screen.getByRole('button', { name: 'Confirm Publish' })).toBeBusy();
  release();
  await waitFor(() => expect(toasts).toContain('PAMM Published Successfully'));
  await waitFor(() =>
    expect(screen.getByRole('button', { name: 'Confirm Publish' })).not.toBeBusy(),
  );
});
