import type { Book } from '../../book';
import { SERVERS, type TradeServer } from '../../book/servers';

import type { Person } from './people';

/** Where some people have accounts. */
export function serversOf(book: Book, people: Person[]): TradeServer[] {
  const accounts = people.flatMap(({ client }) => book.accountsOf(client));
  return SERVERS.filter(({ id }) => accounts.some(({ server_id }) => server_id === id));
}
