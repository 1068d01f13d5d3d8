import { renderHook, waitFor } from '@testing-library/react-native';

import { switchDefaultAccount } from '@/core/api/accountApi';
import { NavigationService } from '@/core/navigation/NavigationService';
import { calcPnlValue } from '@/core/trading/profit';
import { sandbox, signIn } from '@/testing/sandbox';
import { runTrading } from '@/testing/trading';

import { store } from '../index';
import { clearToken } from '../session';
import { setDefaultAccount, setTradeMode } from '../slice/AccountSlice';
import {
  selectMarketDataBySymbol,
  selectTotalPnlValueBySource,
  updateCurrentScreen,
} from '../slice/MarketDataSlice';
import { selectOrderListBySource, setOrderList } from '../slice/OrderSlice';

import { useTrade } from './useTrade';
import { webSocketManager } from './webSocketManager';

const source = 'accounts';
const trade = renderHook(useTrade).result.current;

const account = () => store.getState().account.defaultAccount;
const positions = () => selectOrderListBySource(source)(store.getState());
const total = () => selectTotalPnlValueBySource(source)(store.getState());
const bid = () => Number(selectMarketDataBySymbol('USDJPY', source)(store.getState())?.bidPrice);
const send = (command: object) =>
  webSocketManager.send(
    `cmd:${JSON.stringify({
      seq: 'q',
      loginid: account()?.loginid,
      servername: account()?.server_name,
      ...command,
    })}`,
  );

runTrading('perFile');
beforeAll(() => void store.dispatch(updateCurrentScreen(source)));

it('trades from the visitor’s first quote to a lost connection', async () => {
  trade.initAccount();
  await waitFor(() => expect(webSocketManager.isConnected()).toBe(true));
  webSocketManager.send('sub:USDJPY', source);
  await waitFor(() => expect(bid()).toBe(151.2));

  // Signing in leaves the visitor's socket for that of the member's account.
  await signIn('trader');
  trade.initAccount();
  await waitFor(() => expect(account()?.loginid).toBeGreaterThan(0));
  store.dispatch(setOrderList({ source, orders: [] }));
  await waitFor(() => expect(store.getState().account.tradeSymbol.length).toBeGreaterThan(0));
  send({ mtCmd: 1, method: 0, symbol: 'USDJPY', cmd: 0, lots: 0.1 });
  await waitFor(() => expect(positions()).toHaveLength(1));
  expect(store.getState().order.newOrderData).toMatchObject({ seq: 'q', SYMBOL: 'USDJPY' });

  // The server tells the profit of a fresh position when it is asked.
  await waitFor(() => expect(Number(positions()[0]?.PROFIT)).toBe(-0.93));
  const profitAt = (price: number) =>
    positions().reduce((sum, position) => sum + calcPnlValue(position, {}, price), 0);
  sandbox.market.setPrice('USDJPY', 152.1);
  await waitFor(() => expect(total()).toBe(profitAt(152.1)));

  sandbox.gateway.drop();
  await waitFor(() => expect(webSocketManager.isConnected()).toBe(false));
  sandbox.market.setPrice('USDJPY', 152.3);
  await waitFor(() => expect(total()).toBe(profitAt(152.3)), {
    timeout: 5000,
  });
}, 30_000);

it('drops the old account’s orders when another one becomes the current', async () => {
  const [dollars, cents] = sandbox.market.accounts;
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
  const changed = jest.fn();
  await trade.changeAccountes(-1, changed);
  expect(changed).not.toHaveBeenCalled();
  await trade.changeAccountes(cents?.ext_id ?? 0, changed);
  expect(changed).toHaveBeenCalledTimes(1);

  await trade.updateAccount();
  expect(account()).toMatchObject({ loginid: cents?.loginid, currency: 'USC' });
  expect([positions(), total(), store.getState().order.baseValueObj]).toEqual([[], 0, {}]);
  send({ mtCmd: 1, method: 0, symbol: 'USDJPY', cmd: 0, lots: 0.1 });
  await waitFor(() => expect(cents && sandbox.market.positionsOf(cents)).toHaveLength(1));

  const kept = [{ TICKET: 1, SYMBOL: 'USDJPY' }] as ReturnType<typeof positions>;
  store.dispatch(setOrderList({ source, orders: kept }));
  for (const [mode, route] of [
    [0, 'trade'],
    [1, 'kline'],
  ] as const) {
    store.dispatch(setTradeMode(mode));
    trade.goTradePage();
    await waitFor(() => expect(navigate).toHaveBeenLastCalledWith(route));
  }
  expect(positions()).toBe(kept);
  await trade.changeAccountes(dollars?.ext_id ?? 0);
  await new Promise<boolean>((resolve) => trade.goTradePage(resolve));
  expect([account()?.currency, positions()]).toEqual(['USD', []]);

  // Made current on another device.
  store.dispatch(setOrderList({ source, orders: kept }));
  await trade.renewAccount();
  expect(positions()).toBe(kept);
  await switchDefaultAccount({ id: cents?.ext_id ?? 0 });
  await trade.renewAccount();
  expect([account()?.currency, positions()]).toEqual(['USC', []]);
});

it('leaves the account of a login that has ended, also when no other can be had', async () => {
  expect(webSocketManager.isConnected()).toBe(true);
  store.dispatch(setOrderList({ source, orders: [{ TICKET: 1 }] as ReturnType<typeof positions> }));
  sandbox.faults.set('/api/exchange/get_default_account', { status: 500, reply: {} });
  await clearToken();
  await trade.updateAccount();
  expect([webSocketManager.isConnected(), account(), positions()]).toEqual([false, null, []]);
  await signIn('trader');
});

it('serves the account that the app shows, also when the server says nothing of it', async () => {
  await signIn('trader');
  const failure = { status: 500, reply: {}, times: 1 };
  sandbox.faults.set('/api/exchange/get_default_account', failure);
  await trade.updateAccount();
  expect(account()).toBeNull();
  await trade.renewAccount();
  expect(webSocketManager.isConnected()).toBe(true);

  // The next start knows the account of this visit.
  webSocketManager.disconnect();
  sandbox.faults.set('/api/exchange/get_default_account', failure);
  await trade.updateAccount();
  await waitFor(() => expect(webSocketManager.isConnected()).toBe(true));
});

it.each([
  ['renewed', () => trade.renewAccount()],
  ['loaded again', () => trade.updateAccount()],
])('shows the balance that the gateway tells once an account is %s', async (_how, load) => {
  // While there are positions the gateway tells it unasked.
  await signIn('partner');
  await trade.updateAccount();
  const told = account()?.balance;
  const older = { code: 200, data: { ...account(), balance: 1 } };
  sandbox.faults.set('/api/exchange/get_default_account', { reply: older, times: 1 });
  await load();
  await waitFor(() => expect(account()?.balance).toBe(told));
});

it('tells who may enter trading', async () => {
  store.dispatch(setDefaultAccount(null));
  await expect(trade.checkAuth()).resolves.toBe(1);
  await waitFor(() => expect(account()?.loginid).toBeGreaterThan(0));

  await signIn('newcomer');
  store.dispatch(setDefaultAccount(null));
  await expect(trade.checkAuth()).resolves.toBe(0);
  // Between a first deposit and the account that it opens.
  sandbox.faults.set('/api/member/safety_guarantee_tip_info', {
    reply: { code: 200, data: { first_pay_time: 1 } },
    times: 1,
  });
  await expect(trade.checkAuth()).resolves.toBe(2);
  await clearToken();
  await expect(trade.checkAuth()).resolves.toBe(1);
});
