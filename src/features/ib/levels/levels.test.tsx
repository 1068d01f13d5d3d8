import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import * as api from '@/core/api/ibReportsApi';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import DirectLevelScreen from './DirectLevelScreen';

runSandbox('perTest');
beforeEach(() => signIn('partner'));

test('the clients of a level are found by name, with sums that are never 0 for want of an answer', async () => {
  sandbox.faults.set('/api/agent/commission_direct_level_detail', { drop: true, times: 1 });
  const asked = jest.spyOn(api, 'getDirectLevelDetailList');
  openScreens({ screen: DirectLevelScreen }, { level: 2 });
  await screen.findByText('Level 2 Direct Client Rebates');
  await screen.findByRole('button', { name: 'Retry' });
  expect(screen.getAllByText('--')).toHaveLength(3);
  await press('Retry');
  await screen.findByText('Customers');
  const search = screen.getByRole('searchbox');
  fireEvent.changeText(search, 'client११३२ ');
  fireEvent(search, 'submitEditing');
  await waitFor(() => expect(screen.getByText('1')).toBeOnTheScreen());
  expect(asked).toHaveBeenLastCalledWith(
    expect.objectContaining({ level: 2, keyword: 'client1132', page: 1 }),
  );
});
