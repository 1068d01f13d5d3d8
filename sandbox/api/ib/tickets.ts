import type { Book } from '../../book';
import type { Deal } from '../../book/records';

/** What is closed first of a position keeps its number, further parts have their own. */
export function createTickets(book: Book): (deal: Pick<Deal, 'id' | 'position'>) => number {
  const firstParts = new Map<string, number>();
  for (const { id, position, account } of book.deals()) {
    const name = `${account.id} ${position}`;
    if (!firstParts.has(name)) firstParts.set(name, id);
  }
  const ids = new Set(firstParts.values());
  return ({ id, position }) => (ids.has(id) ? position : id);
}
