import { useState } from 'react';

import { keysOf, type Rows } from './rowKeys';

/** Which rows of a list are unfolded, by their places. Any number can be. */
export function useUnfolded<Row>(list: Rows<Row>) {
  const [open, setOpen] = useState<ReadonlySet<string>>(new Set());
  const keys = keysOf(list);
  return {
    isOpen: (place: number) => open.has(keys[place]!),
    toggle(place: number): void {
      const next = new Set(open);
      if (!next.delete(keys[place]!)) next.add(keys[place]!);
      setOpen(next);
    },
  };
}
