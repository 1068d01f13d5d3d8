import { emit } from './callables';
import { tell, type Request } from './host';
import { idle } from './idle';

export type Reply =
  { status: number; headers: Record<string, string>; body: string } | { failure: string };

const open = new Set<number>();

type Query = Omit<Request, 'body'> & { data?: { string?: string } };

function send(id: number, { method, url, headers, data }: Query): void {
  open.add(id);
  tell({ kind: 'request', id, request: { method, url, headers, body: data?.string } });
}

let lastId = 0;

export const Networking = {
  /** On iPhones the app hears the number of its request, on Android it gives one. */
  sendRequest(
    ...given:
      | [query: Query, hearId: (id: number) => void]
      | [method: string, url: string, id: number, headers: Query['headers'], data?: Query['data']]
  ): void {
    if (given.length === 2) {
      const [query, hearId] = given;
      hearId(++lastId);
      send(lastId, query);
    } else {
      const [method, url, id, headers, data] = given;
      send(id, { method, url, headers, data });
    }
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

export const WebSocketModule = idle({
  connect: (url: string, _protocols: unknown, _options: unknown, id: number) =>
    tell({ kind: 'socket', id, url }),
  send: (text: string, id: number) => tell({ kind: 'send', id, text }),
  close: (_code: number, _reason: string, id: number) => tell({ kind: 'close', id }),
});

/** What happens to a socket, by React Native's names for it, as "websocketOpen". */
export const takeSocketEvent = (id: number, name: string, details: object): void =>
  emit(name, { id, ...details });
