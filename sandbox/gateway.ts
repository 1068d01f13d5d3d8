import type { Server } from 'node:http';

import { WebSocketServer, type WebSocket } from 'ws';

import type { OrderCommand, TradeSocketEvent } from '../src/core/trading/types';

import type { Account } from './book/records';
import type { Market } from './market';

interface Client {
  socket: WebSocket;
  symbols: Set<string>;
  /** Known once the client has introduced itself. */
  account?: Account;
}

export const GATEWAY_PATH = '/gateway';
const BEAT = 250;
/** How often a client hears what its open positions have made of its money. */
const FIGURES_BEAT = 1000;

const listOf = (frame: string): string[] =>
  frame
    .slice(frame.indexOf(':') + 1)
    .split(',')
    .filter(Boolean);

/** The socket on which the market's quotes go out and orders come in. */
export function openGateway(server: Server, market: Market) {
  const clients = new Set<Client>();
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    if (request.url?.split('?')[0] === GATEWAY_PATH) {
      sockets.handleUpgrade(request, socket, head, welcome);
    }
  });

  const tell = ({ socket }: Client, event: TradeSocketEvent): void =>
    socket.send(`#${JSON.stringify(event)}`);

  function welcome(socket: WebSocket): void {
    const client: Client = { socket, symbols: new Set() };
    clients.add(client);
    socket.on('message', (data) => hear(client, String(data)));
    socket.on('close', () => clients.delete(client));
  }

  function hear(client: Client, frame: string): void {
    const { socket, symbols, account } = client;
    if (frame === 'ping') socket.send('pong');
    else if (frame === 'unsuball') symbols.clear();
    else if (frame === 'marginquery') {
      if (account) tell(client, { event: 'accountmargin', data: market.figuresOf(account) });
    } else if (frame.startsWith('auth:')) {
      client.account = market.redeemSafeCode(frame.slice(5));
    } else if (frame.startsWith('unsub:')) {
      for (const symbol of listOf(frame)) symbols.delete(symbol);
    } else if (frame.startsWith('sub:')) {
      for (const symbol of listOf(frame).filter((name) => market.instruments.has(name))) {
        symbols.add(symbol);
        socket.send(market.quoteLine(symbol));
      }
    } else if (frame.startsWith('cmd:')) {
      const command = JSON.parse(frame.slice(4)) as OrderCommand;
      const reply = (data: (TradeSocketEvent & { event: 'response' })['data']) =>
        tell(client, { event: 'response', data });
      const server = 'servername' in command ? command.servername : command.exchange_name;
      if (!account) reply({ ...command, code: 400, message: 'unauthorized' });
      else if (command.loginid === account.loginid && server === account.server_name) {
        market.execute(account, command, reply);
      } else reply({ ...command, code: 403, message: 'The command is for another account' });
    }
  }

  /** Lets the prices move and sends each client those that it watches. */
  function beat(): void {
    for (const symbol of market.tick()) {
      const line = market.quoteLine(symbol);
      for (const { socket, symbols } of clients) if (symbols.has(symbol)) socket.send(line);
    }
  }
  function tellFigures(): void {
    for (const client of clients) {
      const { account } = client;
      if (!account || market.positionsOf(account).length === 0) continue;
      tell(client, { event: 'accountmargin', data: market.figuresOf(account) });
    }
  }
  const timers = [setInterval(beat, BEAT), setInterval(tellFigures, FIGURES_BEAT)];

  const stopListening = market.listen((account, event) => {
    for (const client of clients) if (client.account === account) tell(client, event);
  });
  const drop = (): void => clients.forEach(({ socket }) => socket.terminate());

  return {
    beat,
    /** Cuts every connection, as a lost network would. */
    drop,
    close(): void {
      timers.forEach(clearInterval);
      stopListening();
      drop();
    },
  };
}

export type Gateway = ReturnType<typeof openGateway>;
