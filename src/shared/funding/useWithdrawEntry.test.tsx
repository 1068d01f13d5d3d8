import { act, renderHook, waitFor } from '@testing-library/react-native';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { addOpenSheet } from '@/components/sheets/openSheets';
import { getForbiddenTime } from '@/core/api/securityApi';
import { store } from '@/store';
import { runSandbox, sandbox, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { useWithdrawEntry } from './useWithdrawEntry';

const mockWithdraw = jest.fn();
jest.mock('@/core/navigation/useAppNavigation', () => ({
  useAppNavigation: () => ({ withdraw: mockWithdraw }),
}));
const open = jest.spyOn(globalDialogs.withdrawLimit, 'open').mockReturnValue(true);

const PATH = '/api/security/get_limitation_time_info';
runSandbox('perFile');
beforeEach(() => jest.clearAllMocks());

test.each([
  ['a running ban', { code: 200, data: { remaining_time: '120', risk_security_text: 'x' } }, 1, 0],
  ['no ban', { code: 200, data: { remaining_time: 0 } }, 0, 1],
  ['a reply without one', { code: 200, data: null }, 0, 1],
  ['a refusal', { code: 5, message: 'Later' }, 0, 0],
  ['a refusal that the client leaves to others', { code: 403, message: 'Later' }, 0, 0],
])('%s leads to the dialog, the screen or nowhere', async (_, reply, dialogs, screens) => {
  sandbox.faults.set(PATH, { reply });
  const { result } = renderHook(useWithdrawEntry, { wrapper: TestRoot });
  act(() => {
    result.current.enterWithdraw();
    result.current.enterWithdraw();
  });
  expect(result.current.isAsking).toBe(true);
  await waitFor(() => expect(result.current.isAsking).toBe(false));
  expect([open.mock.calls.length, mockWithdraw.mock.calls.length]).toEqual([dialogs, screens]);
  expect(toasts).toEqual(dialogs + screens ? [] : ['Later']);
  if (dialogs) expect(store.getState().auth.withdrawBanTime).toBe(120);
});

test.each([
  ['that was left', (unmount: () => void) => unmount()],
  ['under a newer sheet', () => void addOpenSheet('more')],
])('an answer for a screen %s opens nothing', async (_, moveOn) => {
  sandbox.faults.set(PATH, { delay: 50, reply: { code: 200, data: null } });
  const { result, unmount } = renderHook(useWithdrawEntry, { wrapper: TestRoot });
  act(() => result.current.enterWithdraw());
  act(() => moveOn(unmount));
  // Answered after it.
  await getForbiddenTime();
  expect(mockWithdraw).not.toHaveBeenCalled();
});
