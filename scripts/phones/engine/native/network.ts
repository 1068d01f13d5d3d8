import { emit } from './callables';
import { tell, type Request } from './host';

export type Reply =
  { status: number; headers: Record<string, string>; body: string } | { failure: string };

const open = new Set<number>();

export const Networking = {
  sendRequest(
    method: string,
    url: string,
    id: number,
    headers: Request['headers'],
    data?: { string?: string },
  ): void {
    open.add(id);
    tell({ kind: 'request', id, request: { method, url, headers, body: data?.string } });
  },
  abortRequest: (id: number) => void open.delete(id),
};

export function takeReply(id: number, reply: Reply): void {
  if (!open.delete(id)) return;
  if ('failure' in reply) return emit('didCompleteNetworkResponse', [id, reply.failure, false]);
  emit('didReceiveNetworkResponse', [id, reply.status, reply.headers]);
  emit('didReceiveNetworkData', [id, reply.body]);
  emit('didCompleteNetworkResponse', [id, null, false]);
}

export const WebSocketModule = {
  connect: (url: string, _protocols: unknown, _options: unknown, id: number) =>
    tell({ kind: 'socket', id, url }),
  send: (text: string, id: number) => tell({ kind: 'send', id, text }),
  close: (_code: number, _reason: string, id: number) => tell({ kind: 'close', id }),
};

/** What happens to a socket, by React Native's names for it, as "websocketOpen". */
export const takeSocketEvent = (id: number, name: string, details: object): void =>
  emit(name, { id, ...details });
