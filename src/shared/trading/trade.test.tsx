import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { PAGE_SOURCE } from '@/core/trading/constants';
import type { MtAccount, OpenOrderRecord, TradeResult } from '@/core/trading/types';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { setDefaultAccount, setSwitchTarget } from '@/store/slice/AccountSlice';
import { clearToken, setLoginInfo } from '@/store/slice/AuthSlice';
import { selectMessageData, setNewOrderData, setOrderList } from '@/store/slice/OrderSlice';
import { audioService } from '@/store/trading/audioService';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { TestRoot } from '@/testing/TestRoot';

import { wishToClose } from './closeConfirmation';
import { ClosePositionConfirm } from './ClosePositionConfirm';
import {
  closeAllPositions,
  closePosition,
  deletePendingOrder,
  openOrder,
  reversePosition,
} from './orderCommands';
import { TradeResultSheet } from './TradeResultSheet';

const send = jest.spyOn(webSocketManager, 'sendCommand');
const sounds = [
  jest.spyOn(audioService, 'playOrderSuccessSound'),
  jest.spyOn(audioService, 'playOrderFailedSound'),
] as const;

const account = { loginid: 77, server_name: 'Live 1' } as MtAccount;
const order = { TICKET: 5, SYMBOL: 'EURUSD', VOLUME: '0.50' } as OpenOrderRecord;
const source = PAGE_SOURCE.ACCOUNTS;
const position = { source, ticket: 5 };
const list = (...orders: OpenOrderRecord[]) => store.dispatch(setOrderList({ source, orders }));
const filled = {
  CMD: 1,
  SYMBOL: 'EURUSD',
  VOLUME: 0.5,
  DIGITS: 5,
  OPEN_PRICE: 1.1,
  CLOSE_PRICE: 1.2,
};
const refused = { code: 10019, message: 'No money' };

const sent = () => send.mock.calls.map(([command]) => command);
/** As "Close" does once the account may trade. */
const ask = () => press(() => wishToClose(position).act(account));
const press = (start: () => unknown) => act(async () => void start());
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
/** The gateway's answers to the commands sent last, in one burst. */
const answer = (...results: object[]) =>
  act(() => {
    const commands = sent().slice(-results.length);
    results.forEach((result, index) => {
      const { seq, mtCmd } = commands[index] ?? {};
      store.dispatch(setNewOrderData({ seq, mtCmd, ...result } as TradeResult));
    });
  });
const canConfirm = () => screen.getByRole('button', { name: 'Confirm' }).props.accessibilityState;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  send.mockReturnValue(true);
  store.dispatch(setLoginInfo({ token: 'token' }));
  store.dispatch(setDefaultAccount(account));
  list(order);
  render(
    <>
      <ClosePositionConfirm />
      <TradeResultSheet />
    </>,
    { wrapper: TestRoot },
  );
});
afterEach(async () => {
  // No position waits for an answer any more.
  await pass(3000);
  jest.useRealTimers();
});

test('each command has the fields that the gateway expects, in their order', async () => {
  await press(() => {
    openOrder(account, { cmd: 2, symbol: 'EURUSD', lots: 0.1, price: 1.05, sl: 1 });
    closePosition(account, position);
    closePosition(account, position, 0.2);
    closeAllPositions(account, [position]);
    reversePosition(account, position);
    deletePendingOrder(account, order);
  });
  const numbers = sent().map(({ seq }) => seq);
  expect(new Set(numbers).size).toBe(6);
  const frames = sent().map((command) => JSON.stringify({ ...command, seq: '' }));
  const to = '"seq":"","servername":"Live 1","loginid":77,"symbol":"EURUSD"';
  expect(frames).toEqual([
    `{"mtCmd":1,"cmd":2,${to},"lots":0.1,"symbol_svg":"","method":0,"price":1.05,"sl":1}`,
    `{"mtCmd":3,${to},"lots":0.5,"ticket":5,"method":1}`,
    `{"mtCmd":3,${to},"lots":0.2,"ticket":5,"method":1}`,
    `{"mtCmd":3,${to},"lots":0.5,"ticket":"5","method":2}`,
    `{"mtCmd":13,${to},"lots":0.5,"ticket":5,"method":5}`,
    `{"mtCmd":3,"seq":"","exchange_name":"Live 1","loginid":77,"ticket":5,"method":6,"item":${JSON.stringify(order)}}`,
  ]);
});

const open = () => openOrder(account, { cmd: 1, symbol: 'EURUSD', lots: 0.5 });
const close = () => closePosition(account, position);

test.each<[string, () => void, object, string[]]>([
  ['an order', open, filled, ['Order Success', 'Sell EURUSD 0.5 Lots', 'Open Price 1.10000']],
  ['a close', close, filled, ['Close Success', 'Sell EURUSD 0.5 Lots', 'Close Price 1.20000']],
  ['no price', close, { ...filled, CLOSE_PRICE: 0 }, ['Close Success', 'Sell EURUSD 0.5 Lots']],
  [
    'a reversal',
    () => reversePosition(account, position),
    { origin_ticket: 5, ticket: 6 },
    ['#5 Close Success', '#6 Order Success'],
  ],
  [
    'a reversal without margin',
    () => reversePosition(account, position),
    { origin_ticket: 5, ticket: 0 },
    ['#5 Close Success'],
  ],
  ['a refusal', open, refused, ['Order Failed', 'No money']],
  ['a silent refusal', close, { ...refused, message: '' }, ['Close Failed', 'Trade Failed']],
])('the sheet waits, then tells of %s', async (_what, start, result, texts) => {
  await press(start);
  expect(screen.getByText('Order processing...')).toBeOnTheScreen();
  expect(canConfirm()).toMatchObject({ disabled: true });
  act(() => void store.dispatch(setNewOrderData({ seq: 'another', ...refused })));
  expect(screen.getByText('Order processing...')).toBeOnTheScreen();

  answer(result);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual([
    ...texts,
    'Confirm',
  ]);
  await pass(900);
  expect(canConfirm()).toMatchObject({ disabled: true });
  await pass(100);
  fireEvent.press(screen.getByText('Confirm'));
  await pass(1000);
  expect(screen.queryByText('Confirm')).toBeNull();
});

test('each answer to a close-all counts, also in a burst, and one sound tells of them all', async () => {
  await press(() => closeAllPositions(account, [position, position, position]));
  answer(filled, refused);
  expect(screen.getByText('Total 3 orders')).toBeOnTheScreen();
  expect(screen.getByText('Success 1, Failed 1')).toBeOnTheScreen();
  await pass(1000);
  expect(canConfirm()).toMatchObject({ disabled: false });
  const [success, failure] = sounds;
  expect(success).not.toHaveBeenCalled();
  const [first] = sent();
  act(() => void store.dispatch(setNewOrderData({ ...filled, seq: first?.seq } as TradeResult)));
  expect(screen.getByText('Success 2, Failed 1')).toBeOnTheScreen();
  expect(canConfirm()).toMatchObject({ disabled: true });
  expect(success).toHaveBeenCalledTimes(1);

  send.mockReturnValue(false);
  await press(() => closeAllPositions(account, [position, position]));
  expect(screen.getByText('Success 0, Failed 2')).toBeOnTheScreen();
  expect([success, failure].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test('what has not left the phone has failed; what is not answered is not known, until it is', async () => {
  send.mockReturnValue(false);
  await press(close);
  expect(screen.getByText('Close Failed')).toBeOnTheScreen();
  expect(screen.getByText(/check your network and try again/)).toBeOnTheScreen();
  store.dispatch(setSwitchTarget(2));
  await press(close);
  expect(screen.getByText(/account is being switched/)).toBeOnTheScreen();
  store.dispatch(setSwitchTarget(null));

  send.mockReturnValue(true);
  await press(close);
  await pass(3000);
  expect(canConfirm()).toMatchObject({ disabled: false });
  expect(screen.getByText(/^No answer yet/)).toBeOnTheScreen();
  expect(screen.queryByText('Close Failed')).toBeNull();
  answer(filled);
  expect(screen.getByText('Close Success')).toBeOnTheScreen();
  expect(send).toHaveBeenCalledTimes(3);
});

test('who has closed the sheet hears of the answer by a notice, also after another order', async () => {
  const notice = () => selectMessageData(store.getState()).at(-1);
  const giveUp = async () => {
    await pass(3000);
    fireEvent.press(screen.getByText('Confirm'));
  };
  await press(open);
  await giveUp();
  answer(refused);
  const told = { event: 'failed', data: { message: 'No money' } };
  expect(notice()).toEqual(told);

  await press(close);
  await giveUp();
  await press(() => closeAllPositions(account, [position, position]));
  await giveUp();
  answer(filled, filled, refused);
  expect(selectMessageData(store.getState()).slice(-2)).toEqual([
    {
      event: 'done',
      data: { title: 'Close Success', lines: ['Sell EURUSD 0.5 Lots', 'Close Price 1.20000'] },
    },
    {
      event: 'done',
      data: { title: 'Close All Positions', lines: ['Total 2 orders', 'Success 1, Failed 1'] },
    },
  ]);

  await press(() => deletePendingOrder(account, order));
  answer(refused);
  expect(notice()).toEqual(told);

  await press(open);
  expect(screen.getByText('Opening Order')).toBeOnTheScreen();
  act(() => void store.dispatch(clearToken()));
  await pass(1000);
  expect(screen.queryByText('Opening Order')).toBeNull();
});

test('a position closes after a question, until the member wants none', async () => {
  const signIn = (id: number) =>
    act(() => {
      store.dispatch(setLoginInfo({ token: 'token', userInfo: { id } }));
      store.dispatch(setDefaultAccount(account));
      list(order);
    });
  signIn(1);
  await ask();
  fireEvent.press(screen.getByRole('checkbox'));
  fireEvent.press(screen.getByText('Cancel'));
  await ask();
  expect(send).not.toHaveBeenCalled();
  expect(screen.getByRole('checkbox')).toBeChecked();
  await press(() => fireEvent.press(screen.getByText('Confirm')));
  expect(sent()).toMatchObject([{ ticket: 5, lots: 0.5 }]);
  await expect(storage.getItem('remindChecked')).resolves.toBe('remind');

  await ask();
  expect(send).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Close Order')).toBeNull();

  // The next member of the phone has not said so.
  signIn(2);
  await ask();
  expect(screen.getByText('Close Order')).toBeOnTheScreen();
  expect(screen.getByRole('checkbox')).not.toBeChecked();
  signIn(1);
  await ask();
  expect(send).toHaveBeenCalledTimes(3);
});

test('the question closes what is left of the position, and goes when nothing is', async () => {
  await ask();
  act(() => void list({ ...order, VOLUME: 0.3 }));
  await press(() => fireEvent.press(screen.getByText('Confirm')));
  expect(sent()).toMatchObject([{ ticket: 5, lots: 0.3 }]);

  await pass(1000);
  answer(filled);
  fireEvent.press(screen.getByText('Confirm'));
  await ask();
  expect(screen.getByText('Close Order')).toBeOnTheScreen();
  act(() => void list());
  await pass(1000);
  expect(screen.queryByText('Close Order')).toBeNull();
});

test('the answer to the question waits for the socket of a renewed login', async () => {
  let serve = () => {};
  const isServed = new Promise<void>((resolve) => (serve = resolve));
  jest.spyOn(webSocketManager, 'getConnectionState').mockReturnValueOnce(0);
  jest.spyOn(webSocketManager, 'whenServing').mockReturnValueOnce(isServed);
  await ask();
  await press(() => fireEvent.press(screen.getByText('Confirm')));
  expect(screen.getByText('Close Order')).toBeOnTheScreen();
  expect(send).not.toHaveBeenCalled();
  await press(serve);
  expect(sent()).toMatchObject([{ ticket: 5, lots: 0.5 }]);
});
