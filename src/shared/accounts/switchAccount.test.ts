import { waitFor } from '@testing-library/react-native';

import { appEvents } from '@/core/events';
import { NavigationService } from '@/core/navigation/NavigationService';
import { MT_COMMAND, TRADE_METHOD } from '@/core/trading/constants';
import { store } from '@/store';
import { clearToken } from '@/store/session';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { memberOf, sandbox, toasts } from '@/testing/sandbox';
import { runTrading, signInToTrade } from '@/testing/trading';

import { switchAccount, switchToOrders } from './switchAccount';

const SWITCH = '/api/exchange/switch';
const requests: string[] = [];

runTrading('perTest', (line) => void requests.push(line));

const [FIRST, SECOND] = [8_010_010, 8_010_011];
const accountOf = (login: number) =>
  sandbox.book.accountsOf(memberOf('trader')).find(({ loginid }) => loginid === login)!;
const shown = () => store.getState().account.defaultAccount;

/** Opens a position on an account; false when the order has not left. */
function order(login: number): boolean {
  const { loginid, server_name } = accountOf(login);
  return webSocketManager.sendCommand({
    mtCmd: MT_COMMAND.OPEN,
    method: TRADE_METHOD.OPEN,
    seq: 'q',
    cmd: 0,
    symbol: 'EURUSD',
    symbol_svg: '',
    lots: 0.1,
    servername: server_name,
    loginid,
  });
}

test('no order goes out before a switch has ended; where its answer is lost, the next one moves the app', async () => {
  await signInToTrade('trader');
  expect(order(FIRST)).toBe(true);

  const during: boolean[] = [];
  requests.length = 0;
  sandbox.faults.set(SWITCH, {
    async before() {
      during.push(order(FIRST), order(SECOND));
      sandbox.book.makeCurrent(accountOf(SECOND));
    },
    drop: true,
  });
  await switchAccount(accountOf(SECOND).ext_id);
  expect(during).toEqual([false, false]);
  expect(shown()?.loginid).toBe(SECOND);
  expect(order(SECOND)).toBe(true);
  expect(requests.filter((line) => line.includes('get_default_account'))).toHaveLength(1);
});

test.each([
  ['granted', {}],
  ['refused', { reply: { code: 500, message: 'Not now' } }],
])(
  'what a member has asked for is no concern of the next, also when it is %s',
  async (_, reply) => {
    const overlay: boolean[] = [];
    appEvents.on('SHOW_LOADING', () => overlay.push(true));
    appEvents.on('HIDE_LOADING', () => overlay.push(false));
    const showOrders = jest.spyOn(NavigationService, 'goOder').mockImplementation();
    await signInToTrade('trader');
    let answer = () => {};
    const isLeft = new Promise<void>((resolve) => (answer = resolve));
    const before = jest.fn(() => isLeft);
    sandbox.faults.set(SWITCH, { before, ...reply });
    const waiting = switchToOrders(accountOf(SECOND).ext_id);
    await waitFor(() => expect(before).toHaveBeenCalled());
    expect(overlay.at(-1)).toBe(true);

    await clearToken();
    expect([overlay.at(-1), store.getState().account.switchTarget]).toEqual([false, null]);
    await signInToTrade('newcomer');
    const own = shown();
    answer();
    await waiting;
    expect([showOrders.mock.calls, toasts, shown()]).toEqual([[], [], own]);
  },
);
