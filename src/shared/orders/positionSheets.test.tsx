import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';

import { useSheetStack } from '@/components/sheets/sheetStack';
import { OPEN_OPERATE, PAGE_SOURCE } from '@/core/trading/constants';
import type { MarketQuote, MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { fetchDefaultAccount, setDefaultAccount } from '@/store/slice/AccountSlice';
import { updateFromWebSocket } from '@/store/slice/MarketDataSlice';
import { clearAllMessageData, selectMessageData, setOrderList } from '@/store/slice/OrderSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { openScreens } from '@/testing/openScreens';
import { memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import type { OrderSheet, OrderSheets } from './orderSheets';
import { OrderSheetsHost } from './OrderSheetsHost';

const MODIFY = '/api/trade/order_modify';
const RESTRICTION = '/api/rrohibited/checkRestrictionStatus';
const source = PAGE_SOURCE.ACCOUNTS;

let account: MtAccount;
const send = jest.spyOn(webSocketManager, 'sendCommand').mockReturnValue(true);

const sheets = createRef<OrderSheets>();
function Screen() {
  const stack = useSheetStack<OrderSheet>();
  useImperativeHandle(sheets, () => stack);
  return <OrderSheetsHost stack={stack} />;
}

const ownAccount = () => sandbox.book.findAccount(memberOf('trader'), account);
const stored = () => sandbox.market.positionsOf(ownAccount());
const order = (symbol = 'EURUSD') => stored().find(({ SYMBOL }) => SYMBOL === symbol)!;
const open = (sheet: OrderSheet) => act(async () => sheets.current?.open(sheet));
const openChange = (operate: (typeof OPEN_OPERATE)[keyof typeof OPEN_OPERATE], symbol?: string) =>
  open({ kind: 'change', order: order(symbol), source, operate });
/** The button rests for a second after a press. */
async function confirm() {
  const button = () => screen.getByRole('button', { name: 'Confirm' });
  await waitFor(() => expect(button()).toBeEnabled(), { timeout: 5000 });
  await act(async () => void fireEvent.press(button()));
}
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const heading = (name: string) => screen.queryByRole('heading', { name });
const notices = () => selectMessageData(store.getState());

runSandbox('perFile');
beforeAll(async () => {
  const { market } = sandbox;
  market.hold();
  market.setPrice('EURUSD', 1.1);
  await signIn('trader');
  account = (await store.dispatch(fetchDefaultAccount())).payload as MtAccount;
  market.openPosition(ownAccount(), { symbol: 'EURUSD', cmd: 0, lots: 1, tp: 1.2 });
  market.openPosition(ownAccount(), { symbol: 'XAUUSD', cmd: 1, lots: 0.2 });
});
beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(setDefaultAccount(account));
  store.dispatch(clearAllMessageData());
  store.dispatch(setOrderList({ source, orders: stored() }));
  const quote = { symbol: 'EURUSD', bidPrice: '1.10000', askPrice: '1.10012' } as MarketQuote;
  store.dispatch(updateFromWebSocket({ data: [quote], pageSource: source }));
  openScreens({ home: Screen });
});

test('a refused change can be tried again; one without an answer is never called failed', async () => {
  await openChange(OPEN_OPERATE.SLTP);
  type('Stop Loss', '1.05');
  sandbox.faults.set(MODIFY, { reply: { code: 422, message: 'Market closed' } });
  await confirm();
  const failed = { event: 'failed', data: { message: 'Market closed' } };
  await waitFor(() => expect(notices()).toEqual([failed]));

  sandbox.faults.set(MODIFY, { drop: true });
  await confirm();
  await waitFor(() => expect(toasts.at(-1)).toMatch(/^No answer/));
  expect(notices()).toEqual([failed]);
  expect(screen.getByLabelText('Stop Loss').props.value).toBe('1.05');

  sandbox.faults.clear();
  await confirm();
  await waitFor(() =>
    expect(notices()[1]).toEqual({
      event: 'positionupdate',
      data: { TP: '1.20000', SL: '1.05000' },
    }),
  );
  expect(order()).toMatchObject({ TP: 1.2, SL: 1.05 });
  await waitFor(() => expect(heading('Modify Order')).toBeNull());
});

test('a late success leaves the sheet that was opened since', async () => {
  await openChange(OPEN_OPERATE.SLTP);
  type('Stop Loss', '1.04');
  const held = sandbox.faults.hold(MODIFY);
  await confirm();
  await held.arrived;
  act(() => sheets.current?.close('change'));
  await openChange(OPEN_OPERATE.SLTP, 'XAUUSD');
  held.release();
  await waitFor(() => expect(notices()).toHaveLength(1));
  await waitFor(() => expect(screen.queryAllByText('Modify Order')).toHaveLength(1));
  await confirm();
  await waitFor(() => expect(toasts.at(-1)).toBe('Parameter values unchanged'));
});

test('a part closes once nobody bars it, and not for a sheet or an account that has gone', async () => {
  const check = jest.fn();
  const answer = (is_banned: boolean) =>
    sandbox.faults.set(RESTRICTION, {
      before: async () => check(),
      reply: { code: 200, data: { is_banned } },
    });
  const openPart = async () => {
    await openChange(OPEN_OPERATE.SLTP);
    fireEvent.press(screen.getByRole('tab', { name: 'Partial Close' }));
    type('Lots', '0.5');
  };
  await openPart();
  answer(true);
  await confirm();
  await waitFor(() => expect(check).toHaveBeenCalledTimes(1));

  const held = sandbox.faults.hold(RESTRICTION);
  await confirm();
  await held.arrived;
  act(() => void store.dispatch(setDefaultAccount({ ...account, loginid: 1 })));
  held.release();
  await waitFor(() => expect(heading('Modify Order')).toBeNull());
  expect(send).not.toHaveBeenCalled();

  act(() => void store.dispatch(setDefaultAccount(account)));
  await openPart();
  answer(false);
  await confirm();
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  expect(send.mock.lastCall).toMatchObject([{ ticket: order().TICKET, lots: 0.5, method: 1 }]);
  await waitFor(() => expect(heading('Modify Order')).toBeNull());

  // The button that leads straight here has asked.
  check.mockClear();
  await openChange(OPEN_OPERATE.PART_CLOSE);
  await confirm();
  expect(send.mock.lastCall).toMatchObject([{ lots: 0.01 }]);
  expect(check).not.toHaveBeenCalled();
});

test('of many positions only those are closed that are still open', async () => {
  await open({ kind: 'closeAll', source });
  const held = sandbox.faults.hold(RESTRICTION);
  await confirm();
  await held.arrived;
  act(() => void store.dispatch(setOrderList({ source, orders: [order('XAUUSD')] })));
  held.release();
  await waitFor(() => expect(send).toHaveBeenCalled());
  expect(send.mock.calls).toMatchObject([
    [{ ticket: String(order('XAUUSD').TICKET), lots: 0.2, method: 2 }],
  ]);
});
