import { useState } from 'react';

/**
 * The open state of a sheet that starts afresh each time: `<Sheet key={sheet.key} isOpen={sheet.isOpen}
 * onClose={sheet.close} />`. Its other properties stay live, and what it showed leaves with it.
 */
export function useOpening() {
  const [{ key, isOpen }, setOpening] = useState({ key: 0, isOpen: false });
  return {
    key,
    isOpen,
    open: () => setOpening(({ key }) => ({ key: key + 1, isOpen: true })),
    close: () => setOpening(({ key }) => ({ key, isOpen: false })),
  };
}
