import { useState } from 'react';

interface Opening<Subject> {
  key: number;
  isOpen: boolean;
  subject?: Subject;
}

/**
 * The open state of a sheet that starts afresh each time: `<Sheet key={sheet.key} isOpen={sheet.isOpen}
 * onClose={sheet.close} />`. Its other properties stay live. What it is about can be handed to `open`,
 * and stays while the sheet leaves.
 */
export function useOpening<Subject = void>() {
  const [{ key, isOpen, subject }, setOpening] = useState<Opening<Subject>>({
    key: 0,
    isOpen: false,
  });
  return {
    key,
    isOpen,
    subject,
    open: (subject: Subject) => setOpening(({ key }) => ({ key: key + 1, isOpen: true, subject })),
    /** Called late, it leaves a newer opening alone. */
    close: () =>
      setOpening((opening) => (opening.key === key ? { ...opening, isOpen: false } : opening)),
  };
}
