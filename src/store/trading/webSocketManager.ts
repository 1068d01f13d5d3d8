import { captureException } from '@/core/errorReporting';
import { appEvents } from '@/core/events';
import type { PageSource } from '@/core/trading/constants';
import type { TradeSocketEvent } from '@/core/trading/types';

import { store } from '../index';
import { updateCurrentAccount } from '../slice/AccountSlice';
import { clearProfitTickets, keepQuotes, updateFromWebSocket } from '../slice/MarketDataSlice';
import { setConnected } from '../slice/WebSocketSlice';

import { createCommands, profitRefresh } from './commands';
import { createConnection } from './connection';
import { readEvent, readQuote } from './frames';
import type { GatewayAccount } from './gatewayAccount';
import { addPosition, changePosition, deletePosition } from './positions';
import { createProfitEngine } from './profit';
import { createSubscriptions, type NamedSource } from './subscriptions';

const connection = createConnection({ onOpen, onReady, onLost, onBeat, onFrame });
const commands = createCommands(connection);
const subscriptions = createSubscriptions();
const profit = createProfitEngine();

/** Named by the latest frame that a view sent with one. */
let currentPageSource: NamedSource = '';

appEvents.on('network:reconnected', connection.retryNow);

/** The view that the gateway's frames are for. */
const receiver = (): PageSource => currentPageSource || store.getState().marketData.currentScreen;

function onOpen(again: boolean): void {
  profit.reset();
  // Charts load the candles that they missed.
  if (again) store.dispatch(setConnected(true));
}

function onReady(): void {
  for (const [, symbols] of subscriptions.list()) connection.send(`sub:${symbols.join(',')}`);
}

function onLost(): void {
  store.dispatch(setConnected(false));
}

function onBeat(): void {
  askProfits(store.getState().marketData.recordPrifitTicket);
  store.dispatch(keepQuotes());
}

/** Asks for profits that quotes alone do not tell. */
function askProfits(tickets: ReadonlySet<number>): void {
  const account = connection.target()?.account;
  if (tickets.size > 0 && account?.loginid) send(profitRefresh(tickets, account));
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
  const pageSource = receiver();
  const quotes = store.getState().marketData.marketData[pageSource];
  const quote = readQuote(frame, (symbol) => quotes?.[symbol]);
  if (!quote) return;
  store.dispatch(updateFromWebSocket({ data: [quote], pageSource }));
  profit.takeQuote(quote);
}

function takeEvent({ event, data }: TradeSocketEvent): void {
  const source = receiver();
  switch (event) {
    case 'response':
      return commands.takeResponse(data, source);
    case 'positionadd':
      void addPosition(source, data);
      subscribeHeld(source, data.SYMBOL);
      if (!Number(data.PROFIT)) askProfits(new Set([data.TICKET]));
      return;
    case 'positiondelete':
      return deletePosition(source, data.TICKET);
    case 'positionupdate':
      return changePosition(source, data);
    case 'accountmargin':
      store.dispatch(
        updateCurrentAccount({
          balance: data.BALANCE,
          credit: data.CREDIT,
          equity: data.EQUITY,
          margin: data.MARGIN,
          margin_free: data.MARGIN_FREE,
        }),
      );
  }
}

/** The view's total stands still until every symbol held has quotes. */
function subscribeHeld(source: PageSource, symbol: string): void {
  const isHeld = store.getState().order.symbolIndexMap[source]?.[symbol];
  if (isHeld && !subscriptions.has(source, symbol)) send(`sub:${symbol}`, source);
}

/** Commands are lost while the socket is closed; subscriptions are made up for when it opens. */
function send(frame: string, pageSource?: PageSource): void {
  if (pageSource) currentPageSource = pageSource;
  subscriptions.record(frame, pageSource ?? '');
  if (!connection.isOpen()) return;
  commands.record(frame);
  connection.send(frame);
}

const isOpenOrOpening = (): boolean => connection.state() <= 1;

/** Moves the socket to an account. Rejects when it does not come to be ready soon. */
async function updateAccount(account: Partial<GatewayAccount>): Promise<void> {
  const { server_host, server_name = '', loginid } = account;
  if (!server_host || loginid === undefined) throw new Error('account is Empty');
  const complete = { server_host, server_name, loginid };
  if (!connection.serves(complete)) {
    commands.clear();
    store.dispatch(clearProfitTickets());
    connection.connect(complete);
  } else if (!isOpenOrOpening()) {
    connection.connect(complete);
  }
  await connection.whenReady();
}

/** The app's one way to the gateway of the current trading account. */
export const webSocketManager = {
  isConnected: connection.isOpen,
  getConnectionState: connection.state,
  send,
  updateAccount,
  /** Opens the socket, unless it is open or opening already. */
  connect(account: Partial<GatewayAccount>): void {
    if (!isOpenOrOpening()) updateAccount(account).catch(() => {});
  },
  /** Closes the socket and forgets the account, and unless told the subscriptions too. */
  disconnect(keepSubscriptions = false): void {
    if (!keepSubscriptions) subscriptions.clear();
    commands.clear();
    connection.close();
    profit.reset();
  },
};
