import { useState } from 'react';

/** Which records are unfolded, also after the list has been loaded anew. */
export function useExpanded() {
  const [open, setOpen] = useState<ReadonlySet<string>>(new Set());
  return {
    isOpen: (id: string | number) => open.has(String(id)),
    toggle(id: string | number) {
      const next = new Set(open);
      if (!next.delete(String(id))) next.add(String(id));
      setOpen(next);
    },
  };
}
