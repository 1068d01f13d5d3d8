import { captureException } from '@/core/errorReporting';
import { appEvents } from '@/core/events';
import { VISITOR_SERVER, type PageSource } from '@/core/trading/constants';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { AccountFigures, OrderCommand, TradeSocketEvent } from '@/core/trading/types';

import { store } from '../index';
import { toSocketAccount } from '../slice/accountRequests';
import {
  selectDefaultAccount,
  selectSwitchTarget,
  updateCurrentAccount,
} from '../slice/AccountSlice';
import { clearProfitTickets, keepQuotes, updateFromWebSocket } from '../slice/MarketDataSlice';
import { setConnected } from '../slice/WebSocketSlice';

import { createCommands, profitRefresh } from './commands';
import { createConnection } from './connection';
import { readEvent, readQuote } from './frames';
import type { GatewayAccount } from './gatewayAccount';
import { addPosition, changePosition, deletePosition, findPosition } from './positions';
import { createProfitEngine } from './profit';
import { quoteFeed } from './quoteFeed';
import { createSubscriptions } from './subscriptions';

const connection = createConnection({
  onReady,
  onBeat,
  onFrame,
  onMissing: () => void appEvents.emit('gateway:missing'),
});
const commands = createCommands(connection);
const subscriptions = createSubscriptions();
const profit = createProfitEngine(askProfits, connection.isOpen);

appEvents.on('network:reconnected', connection.onNetwork);
appEvents.on('order:unanswered', connection.onUnanswered);

function onReady(): void {
  profit.restart();
  for (const symbols of subscriptions.list()) connection.send(`sub:${symbols.join(',')}`);
  askFigures();
  store.dispatch(setConnected(true));
  // Lists load the orders that they may have missed, however long the socket took.
  appEvents.emit('gateway:ready');
}

/** Visitors have none. A socket that opens later asks by itself. */
function askFigures(): void {
  if (connection.target()?.account.loginid) connection.send('marginquery');
}

function onBeat(): void {
  profit.beat();
  store.dispatch(keepQuotes());
}

/** False when nobody trades. */
function askProfits(tickets: ReadonlySet<number>): boolean {
  const account = connection.target()?.account;
  if (!account?.loginid) return false;
  commands.send(profitRefresh(tickets, account));
  return true;
}

function onFrame(frame: string): void {
  try {
    const event = readEvent(frame);
    if (event) takeEvent(event);
    else takeQuote(frame);
  } catch (failure) {
    // One bad frame must not keep the next from being heard.
    captureException(failure);
  }
}

function takeQuote(frame: string): void {
  const pageSource = store.getState().marketData.currentScreen;
  const quotes = store.getState().marketData.marketData[pageSource];
  const quote = readQuote(frame, (symbol) => quotes?.[symbol]);
  if (!quote) return;
  store.dispatch(updateFromWebSocket({ data: [quote], pageSource }));
  profit.takeQuote(quote);
  quoteFeed.tell(quote);
}

/** Whether the app shows another account by now, to which the socket has yet to move. */
function isLeftBehind(): boolean {
  const shown = selectDefaultAccount(store.getState());
  return shown !== null && !isSameTradingAccount(connection.target()?.account, shown);
}

const FIGURES = {
  balance: 'BALANCE',
  credit: 'CREDIT',
  equity: 'EQUITY',
  margin: 'MARGIN',
  margin_free: 'MARGIN_FREE',
} as const;

/** Those that are not told stay as they were. */
function takeFigures(told: Partial<AccountFigures> = {}): void {
  const figures = Object.entries(FIGURES).map(([field, name]) => [field, told[name]]);
  const known = figures.filter(([, figure]) => figure !== undefined);
  store.dispatch(updateCurrentAccount(Object.fromEntries(known)));
}

/** Whatever the gateway tells is for the view in focus. */
function takeEvent({ event, data }: TradeSocketEvent): void {
  const source = store.getState().marketData.currentScreen;
  // One account's money and orders must never stand under another's name.
  if (event !== 'response' && isLeftBehind()) return;
  switch (event) {
    case 'response':
      return commands.takeResponse(data, source);
    case 'positionadd':
      addPosition(source, data);
      // The view's total stands still until every symbol held has quotes.
      if (findPosition(source, data.TICKET)) send(`sub:${data.SYMBOL}`, source);
      return;
    case 'positiondelete':
      return deletePosition(source, data.TICKET);
    case 'positionupdate':
      profit.renew(data.TICKET);
      return changePosition(source, data);
    case 'accountmargin':
      return takeFigures(data);
  }
}

/** Commands are lost while the socket is closed; subscriptions are made up for when it opens. */
function send(frame: string, pageSource?: PageSource): void {
  subscriptions.record(frame, pageSource);
  commands.send(frame);
}

/** Closes the socket and forgets the account, and unless told the subscriptions too. */
function disconnect(keepSubscriptions = false): void {
  if (!keepSubscriptions) subscriptions.clear();
  commands.clear();
  connection.close();
}

/** Moves the socket to an account. Rejects when it does not come to be ready soon. */
async function updateAccount(account: Partial<GatewayAccount>): Promise<void> {
  const { server_host, server_name = VISITOR_SERVER, loginid } = account;
  if (!server_host || loginid === undefined) {
    // The socket of another account must not stay in its place.
    if (!isSameTradingAccount(connection.target()?.account, account)) disconnect(true);
    throw new Error('account is Empty');
  }
  const complete = { server_host, server_name, loginid };
  if (!connection.serves(complete)) {
    store.dispatch(clearProfitTickets());
    connection.connect(complete);
  } else {
    connection.retryNow();
  }
  await connection.whenReady();
}

const isSwitching = (): boolean => selectSwitchTarget(store.getState()) !== null;

/** Resolves once the member is not on the way to another account. */
const whenSettled = (): Promise<void> =>
  new Promise((resolve) => {
    if (!isSwitching()) return resolve();
    const stop = store.subscribe(() => {
      if (isSwitching()) return;
      stop();
      resolve();
    });
  });

/** The app's one way to the gateway of the current trading account. */
export const webSocketManager = {
  isConnected: connection.isOpen,
  getConnectionState: connection.state,
  send,
  /**
   * False when the command has not left: no socket is open, it serves another account, or the member
   * is on the way to one.
   */
  sendCommand(command: OrderCommand): boolean {
    if (isSwitching() || !commands.send(`cmd:${JSON.stringify(command)}`)) return false;
    // Should the order go unanswered, this tells whether the gateway is there at all.
    connection.ping();
    return true;
  },
  updateAccount,
  /** Has the gateway tell the account's money. */
  askFigures,
  /**
   * Resolves once the gateway takes orders for the account that the app shows, in the present login:
   * while one waits, either may take another socket. Rejects as soon as an attempt fails.
   */
  async whenServing(): Promise<void> {
    let served: GatewayAccount;
    do {
      await whenSettled();
      const shown = selectDefaultAccount(store.getState());
      // What was closed on purpose, as while the app rests, stays closed.
      if (!shown || !connection.target()) throw new Error('The connection was closed');
      served = toSocketAccount(shown);
      await updateAccount(served);
    } while (!connection.serves(served));
  },
  /** Ends the rest between two attempts to connect, or one that is stuck, and begins with short ones again. */
  retryNow: connection.retryNow,
  hasMissedNews: connection.hasMissedNews,
  /** Opens the socket, unless it is open or opening already. */
  connect(account: Partial<GatewayAccount>): void {
    if (connection.state() > 1) updateAccount(account).catch(() => {});
  },
  disconnect,
};
