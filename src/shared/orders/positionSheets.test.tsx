/*
 * Runs the order sheets against a sandbox trade server and the real store, from opening a sheet to
 * the request, command or notice that follows. Tests open sheets through a ref to the stack, press
 * Confirm, and then look at the notices, the toasts or the mocked socket command. Requests can be
 * refused, dropped or held in the sandbox, so that an order, a sheet or an account can change
 * while an answer is still due. The sandbox positions are opened once and keep their changes from
 * test to test, while the store's order list is filled anew before each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';

import { useSheetStack } from '@/components/sheets/sheetStack';
import { OPEN_OPERATE, PAGE_SOURCE } from '@/core/trading/constants';
import type { MarketQuote, MtAccount, OpenOrderRecord, TradeResult } from '@/core/trading/types';
import { closePosition } from '@/shared/trading/orderCommands';
import { closeResultSheet } from '@/shared/trading/tradeCommand';
import { store } from '@/store';
import {
  fetchDefaultAccount,
  setDefaultAccount,
  setSymbolInfoProperty,
} from '@/store/slice/AccountSlice';
import { updateFromWebSocket } from '@/store/slice/MarketDataSlice';
import {
  clearAllMessageData,
  clearPeddingOrderList,
  removeOrder,
  selectMessageData,
  setNewOrderData,
  setOrderList,
  setPeddingOrderList,
  updateOrderField,
} from '@/store/slice/OrderSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { openScreens } from '@/testing/openScreens';
import { memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import type { OrderSheet, OrderSheets } from './orderSheets';
import { OrderSheetsHost } from './OrderSheetsHost';
import { PositonItem } from './PositonItem';

const MODIFY = '/api/trade/order_modify';
const RESTRICTION = '/api/rrohibited/checkRestrictionStatus';
const source = PAGE_SOURCE.ACCOUNTS;

let account: MtAccount;
/**
 * No command gets through to the sandbox, so a position keeps its volume there after a close;
 * tests report a new volume themselves with hear().
 */
const send = jest.spyOn(webSocketManager, 'sendCommand').mockReturnValue(true);

const sheets = createRef<OrderSheets>();
function Screen() {
  const stack = useSheetStack<OrderSheet>();
  // Without a dependency list the handle is set again after each render, so the ref holds the
  // current stack.
  useImperativeHandle(sheets, () => stack);
  return <OrderSheetsHost stack={stack} />;
}

const ownAccount = () => sandbox.book.findAccount(memberOf('trader'), account);
const stored = () => sandbox.market.positionsOf(ownAccount());
/**
 * Reads the sandbox and not the store, so what hear() reports does not show up here.
 */
const order = (symbol = 'EURUSD') => stored().find(({ SYMBOL }) => SYMBOL === symbol)!;
/** Makes an account the current one. Orders listed before would end with it. */
function show(current: MtAccount) {
  store.dispatch(setDefaultAccount(current));
  store.dispatch(setOrderList({ source, orders: stored() }));
}
/** The gateway tells that a position has changed. */
const hear = (orderId: number, updates: Partial<OpenOrderRecord>) =>
  act(async () => {
    store.dispatch(updateOrderField({ source, orderId, updates }));
    // Views hear of it with the next frame.
    await new Promise(requestAnimationFrame);
  });
const open = (sheet: OrderSheet) => act(async () => sheets.current?.open(sheet));
const openChange = (operate: (typeof OPEN_OPERATE)[keyof typeof OPEN_OPERATE], symbol?: string) =>
  open({ kind: 'change', ticket: order(symbol).TICKET, source, operate });
/** The button rests for a second after a press. */
async function confirm() {
  // Looked up anew on each try, so that waiting does not hang on a button from an earlier render.
  // The timeout is well above the second of rest, which would use up the default one.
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
  // These figures recur below: 1 lot with a take profit of 1.2 for EURUSD, and 0.2 lots for
  // XAUUSD.
  market.openPosition(ownAccount(), { symbol: 'EURUSD', cmd: 0, lots: 1, tp: 1.2 });
  market.openPosition(ownAccount(), { symbol: 'XAUUSD', cmd: 1, lots: 0.2 });
});
beforeEach(() => {
  // Clears the recorded calls only. The return value given to sendCommand stays, so the socket
  // remains mocked in later tests.
  jest.clearAllMocks();
  show(account);
  store.dispatch(clearAllMessageData());
  const quote = { symbol: 'EURUSD', bidPrice: '1.10000', askPrice: '1.10012' } as MarketQuote;
  store.dispatch(updateFromWebSocket({ data: [quote], pageSource: source }));
  openScreens({ home: Screen });
});

test('a refused change can be tried again; one without an answer is never called failed', async () => {
  await openChange(OPEN_OPERATE.SLTP);
  type('Stop Loss', '1.05');
  // A refusal is an answer: it becomes a notice with the server's message, and the sheet stays
  // open for another try.
  sandbox.faults.set(MODIFY, { reply: { code: 422, message: 'Market closed' } });
  await confirm();
  const failed = { event: 'failed', data: { message: 'Market closed' } };
  await waitFor(() => expect(notices()).toEqual([failed]));

  sandbox.faults.set(MODIFY, { drop: true });
  await confirm();
  await waitFor(() => expect(toasts.at(-1)).toMatch(/^No answer/));
  // The count of notices has not grown, since a request without an answer may still have been
  // carried out.
  expect(notices()).toEqual([failed]);
  // The typed level survives both failed attempts, so the third Confirm sends it without typing
  // again.
  expect(screen.getByLabelText('Stop Loss').props.value).toBe('1.05');

  sandbox.faults.clear();
  await confirm();
  // The notice names both levels although only the stop loss was typed; the take profit is the 1.2
  // set at the opening.
  await waitFor(() =>
    expect(notices()[1]).toEqual({
      event: 'positionupdate',
      data: { TP: '1.20000', SL: '1.05000' },
    }),
  );
  expect(order()).toMatchObject({ TP: 1.2, SL: 1.05 });
  await waitFor(() => expect(heading('Modify Order')).toBeNull());
});

test('an order changes once at a time, and a late success leaves the sheet that was opened since', async () => {
  await openChange(OPEN_OPERATE.SLTP);
  type('Stop Loss', '1.04');
  // Keeps the answer back until release(), so the sheet can be closed and opened again while the
  // change is under way.
  const held = sandbox.faults.hold(MODIFY);
  await confirm();
  await held.arrived;
  act(() => sheets.current?.close('change'));
  await openChange(OPEN_OPERATE.SLTP);
  // The sheet closed before may still be on the screen, so the last match is the one opened since.
  const button = () => screen.getAllByRole('button', { name: 'Confirm' }).at(-1);
  expect(button()).toBeDisabled();
  // Only a second change of levels has to wait; closing a part of the same order is open to the
  // member meanwhile.
  fireEvent.press(screen.getAllByRole('tab', { name: 'Partial Close' }).at(-1)!);
  expect(button()).toBeEnabled();
  act(() => sheets.current?.close('change'));
  await openChange(OPEN_OPERATE.SLTP, 'XAUUSD');
  held.release();
  await waitFor(() => expect(notices()).toHaveLength(1));
  await waitFor(() => expect(screen.queryAllByText('Modify Order')).toHaveLength(1));
  // Pressing Confirm proves which sheet is left: the one for XAUUSD, where nothing was typed.
  await confirm();
  await waitFor(() => expect(toasts.at(-1)).toBe('Parameter values unchanged'));
});

test('a part closes once nobody bars it, and not for a sheet or an account that has gone', async () => {
  const check = jest.fn();
  const answer = (is_banned: boolean) =>
    sandbox.faults.set(RESTRICTION, {
      // Counts the requests, so the test can tell a check that was made from one that was skipped.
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
  // The account changes between the question and its answer. The same positions are listed for it,
  // so the missing command is not due to an empty list.
  act(() => show({ ...account, loginid: 1 }));
  held.release();
  await waitFor(() => expect(heading('Modify Order')).toBeNull());
  // Calls are counted from the start of the test, so this covers the barred attempt as well as the
  // one whose account changed.
  expect(send).not.toHaveBeenCalled();

  act(() => show(account));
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
  // Nothing was typed here, so 0.01 is the amount that the sheet starts with.
  expect(send.mock.lastCall).toMatchObject([{ lots: 0.01 }]);
  expect(check).not.toHaveBeenCalled();
});

test('a part can be closed also where the symbol names no limits', async () => {
  const limit = (value: string) =>
    act(() => {
      // Both the smallest volume and the step are set, since a zero in either must not block the
      // sheet.
      for (const property of ['min_volume', 'step_volume'] as const) {
        store.dispatch(setSymbolInfoProperty({ symbol: 'EURUSD', property, value }));
      }
    });
  limit('0');
  await openChange(OPEN_OPERATE.PART_CLOSE);
  // With limits of zero the range still begins at 0.01 and ends at the open volume of 1 lot.
  expect(screen.getByText('0.01 - 1 Lot')).toBeOnTheScreen();
  // The store outlives the test and beforeEach does not set these limits, so they are put back
  // here.
  limit('0.01');
});

test('lots that were entered before a part was closed are not closed on top of it', async () => {
  const leave = (VOLUME: number) => hear(order().TICKET, { VOLUME });
  await openChange(OPEN_OPERATE.PART_CLOSE);
  type('Lots', '0.4');
  // 1 lot less the 0.4 just closed leaves 0.6. The 0.4 typed earlier could be that same part, so
  // it must not count a second time.
  await leave(0.6);
  expect(screen.getByText('0.01 - 0.6 Lot')).toBeOnTheScreen();
  await confirm();
  // The toast shows that the typed amount was dropped and not merely cut to the new range.
  expect(toasts.at(-1)).toBe('Lots must be greater than 0');

  // The rest of it goes while the server is asked.
  act(() => sheets.current?.close('change'));
  await openChange(OPEN_OPERATE.SLTP);
  fireEvent.press(screen.getAllByRole('tab', { name: 'Partial Close' }).at(-1)!);
  fireEvent.changeText(screen.getAllByLabelText('Lots').at(-1)!, '0.4');
  const held = sandbox.faults.hold(RESTRICTION);
  await confirm();
  await held.arrived;
  // The 0.4 would still fit into 0.5, yet the command is withheld, because the position changed
  // after Confirm was pressed.
  await leave(0.5);
  await act(async () => held.release());
  expect(send).not.toHaveBeenCalled();
});

// Volumes may come as text with a thousands separator, or not at all. An unknown volume shows as a
// dash in the range and is sent as NaN, which toMatchObject treats as equal to NaN.
test.each([
  ['1,250.00', 1250, '0.01 - 1,250.00 Lot'],
  ['', NaN, '0 - - Lot'],
  [null, NaN, '0 - - Lot'],
  [undefined, NaN, '0 - - Lot'],
])('a position of %p lots can be closed like any other', async (volume, lots, range) => {
  const position = { ...order(), VOLUME: volume } as OpenOrderRecord;
  store.dispatch(setOrderList({ source, orders: [position] }));
  openScreens({
    // The card and the host share one stack, so a press on the card opens the sheet in the host.
    home: function Card() {
      const stack = useSheetStack<OrderSheet>();
      return (
        <>
          <PositonItem item={position} pageSource={source} sheets={stack} />
          <OrderSheetsHost stack={stack} />
        </>
      );
    },
  });
  fireEvent.press(screen.getByText('Partial Close'));
  expect(await screen.findByText(range)).toBeOnTheScreen();
  // Without an amount the whole position is closed, so the lots sent come from its VOLUME:
  // '1,250.00' becomes 1250.
  act(() => void closePosition(account, { source, ticket: position.TICKET }));
  expect(send.mock.lastCall).toMatchObject([{ ticket: position.TICKET, lots }]);
});

test('lots that were sent are named until the answer comes, or the changed position', async () => {
  const { TICKET: ticket } = order('XAUUSD');
  const close = (lots: number) =>
    act(() => {
      closePosition(account, { source, ticket }, lots);
      closeResultSheet();
    });
  close(0.1);
  await openChange(OPEN_OPERATE.PART_CLOSE, 'XAUUSD');
  expect(screen.getByText('0.1 lots sent, no answer yet')).toBeOnTheScreen();
  // Amounts under way add up: 0.1 + 0.05 = 0.15.
  close(0.05);
  expect(screen.getByText('0.15 lots sent, no answer yet')).toBeOnTheScreen();

  // The answer carries the seq of the last command, so only its 0.05 is taken off and 0.1 stays
  // under way.
  const refusal = { seq: send.mock.lastCall![0].seq, code: 1, message: 'Off quotes' };
  act(() => void store.dispatch(setNewOrderData(refusal as TradeResult)));
  expect(screen.getByText('0.1 lots sent, no answer yet')).toBeOnTheScreen();
  // Whoever tries again and again sends no more than there is.
  [0.2, 0.2].forEach(close);
  // 0.1 + 0.2 + 0.2 would be 0.5, but the position has only 0.2 lots, and the text stops there.
  expect(screen.getByText('0.2 lots sent, no answer yet')).toBeOnTheScreen();
  // No answer arrives for the rest; the changed volume alone is enough to end the wait.
  await hear(ticket, { VOLUME: 0.1 });
  expect(screen.queryByText(/no answer yet/)).toBeNull();
});

test('a level that the member has not touched stays as it was set elsewhere', async () => {
  await openChange(OPEN_OPERATE.SLTP);
  type('Stop Loss', '1.03');
  // The take profit changes on the server while the sheet is open and only the stop loss has been
  // typed. Sending the old value back would undo that change.
  sandbox.market.modify(ownAccount(), order().TICKET, { tp: 1.3 });
  await hear(order().TICKET, { TP: 1.3 });
  expect(screen.getByLabelText('Take Profit').props.value).toBe('1.30000');
  await confirm();
  await waitFor(() => expect(order()).toMatchObject({ TP: 1.3, SL: 1.03 }));
});

test('prices of an order whose decimals nobody tells stay whole', async () => {
  // With DIGITS left out there is no number of decimals to round to. Plain conversion to text
  // would turn 0.00000074 into 7.4e-7, so the full notation is checked too.
  const { DIGITS: _, ...position } = { ...order(), OPEN_PRICE: 0.00000074, TP: 0.000015 };
  act(() => void store.dispatch(setOrderList({ source, orders: [position] })));
  await open({ kind: 'position', ticket: position.TICKET, source });
  expect(screen.getByText('0.000015')).toBeOnTheScreen();
  await openChange(OPEN_OPERATE.SLTP);
  expect(screen.getByLabelText('Take Profit').props.value).toBe('0.000015');
  expect(screen.getByText('Buy / 0.00000074')).toBeOnTheScreen();
  // Confirming untouched fields must find no change, which fails if a shown price was rounded on
  // its way into the field.
  await confirm();
  await waitFor(() => expect(toasts.at(-1)).toBe('Parameter values unchanged'));
});

test('a sheet closes with its order, but not while nobody knows of it', async () => {
  await open({ kind: 'position', ticket: order().TICKET, source });
  expect(heading('Position Details')).toBeOnTheScreen();
  // Removed from the store only; the sandbox still holds the position, and the next beforeEach
  // lists it again.
  act(() => void store.dispatch(removeOrder({ source, orderId: order().TICKET })));
  await waitFor(() => expect(heading('Position Details')).toBeNull());

  const details = { symbol: 'EURUSD', cmd: 2, lots: 0.5, price: 1.05 };
  const ticket = sandbox.market.placePending(ownAccount(), details);
  const list = (orders: OpenOrderRecord[]) =>
    act(() => void store.dispatch(setPeddingOrderList({ source, orders })));
  list(sandbox.market.pendingOf(ownAccount()));
  await open({ kind: 'changePending', ticket, source });
  // The list is emptied whenever it is loaded anew.
  act(() => void store.dispatch(clearPeddingOrderList({ source })));
  expect(heading('Modify Order')).toBeOnTheScreen();
  // A list that was set and is empty says that the order is gone, unlike the cleared one above, so
  // now the sheet closes.
  list([]);
  await waitFor(() => expect(heading('Modify Order')).toBeNull());
});

test('of many positions only those are closed that are still open', async () => {
  await open({ kind: 'closeAll', source });
  const held = sandbox.faults.hold(RESTRICTION);
  await confirm();
  await held.arrived;
  // Both positions were open at the press on Confirm. EURUSD leaves the list while the check is
  // held, so it must not be in the command.
  act(() => void store.dispatch(setOrderList({ source, orders: [order('XAUUSD')] })));
  held.release();
  await waitFor(() => expect(send).toHaveBeenCalled());
  // The whole list of calls is compared, so a further command for EURUSD would fail here.
  expect(send.mock.calls).toMatchObject([
    [{ ticket: String(order('XAUUSD').TICKET), lots: 0.2, method: 2 }],
  ]);
});

test('a deletion waits for the socket of a renewed login, and not for a dialog that has gone', async () => {
  const details = { symbol: 'EURUSD', cmd: 2, lots: 0.5, price: 1.05 };
  const ticket = sandbox.market.placePending(ownAccount(), details);
  const orders = sandbox.market.pendingOf(ownAccount());
  act(() => void store.dispatch(setPeddingOrderList({ source, orders })));
  const state = jest.spyOn(webSocketManager, 'getConnectionState').mockReturnValue(1);
  const whenServing = jest.spyOn(webSocketManager, 'whenServing');
  // The first pass cancels the dialog before the socket serves, the second lets it go on.
  for (const isCancelled of [true, false]) {
    let serve = () => {};
    // Keeps the resolver, so each pass decides when the socket is ready.
    whenServing.mockReturnValueOnce(new Promise((resolve) => (serve = resolve)));
    await open({ kind: 'deletePending', ticket, source });
    await confirm();
    expect(send).not.toHaveBeenCalled();
    if (isCancelled) fireEvent.press(screen.getByText('Cancel'));
    await act(async () => serve());
  }
  // Two confirmations, one command: the cancelled pass sent nothing even after its socket was
  // ready.
  expect(send.mock.calls).toMatchObject([[{ ticket, method: 6 }]]);
  // Clearing the mocks would leave the faked connection state in place, so it is restored by hand.
  state.mockRestore();
});
