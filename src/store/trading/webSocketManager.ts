import type { PageSource } from '@/core/trading/constants';

import { createConnection, type GatewayAccount } from './connection';
import { createSubscriptions, type NamedSource } from './subscriptions';

const subscriptions = createSubscriptions();

/** Named by the latest frame that a view sent with one; the gateway's frames belong to it. */
let currentPageSource: NamedSource = '';

const connection = createConnection({
  onOpen() {},
  onReady() {
    for (const [, symbols] of subscriptions.list()) connection.send(`sub:${symbols.join(',')}`);
  },
  onBeat() {},
  onFrame() {},
});

/** The app's one way to the gateway of the current trading account. */
export const webSocketManager = {
  isConnected: connection.isOpen,
  getConnectionState: connection.state,
  /** Opens the socket, unless it is open or opening already. */
  connect(account: Partial<GatewayAccount>): void {
    if (connection.state() <= WebSocket.OPEN) return;
    webSocketManager.updateAccount(account).catch(() => {});
  },
  /** Moves the socket to an account. Rejects when that does not come to be ready soon. */
  async updateAccount({ server_host, server_name = '', loginid }: Partial<GatewayAccount>) {
    if (!server_host || loginid === undefined) throw new Error('account is Empty');
    const account = { server_host, server_name, loginid };
    if (!connection.isOpen() || !connection.serves(account)) connection.connect(account);
    await connection.whenReady();
  },
  /** Closes the socket and forgets the account, and what the views want quotes of unless told. */
  disconnect(keepSubscriptions = false): void {
    if (!keepSubscriptions) subscriptions.clear();
    connection.close();
  },
  /** Commands are lost while the socket is closed; subscriptions are made up for. */
  send(frame: string, pageSource?: PageSource): void {
    if (pageSource) currentPageSource = pageSource;
    subscriptions.record(frame, pageSource ?? '');
    connection.send(frame);
  },
};
