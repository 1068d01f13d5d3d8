import { useState } from 'react';

import {
  canToggleAiTranslation,
  getDisplaySignalName,
  type SignalNameOptions,
  type SignalNameSource,
} from './signalName';

/** A name that shows translated at first, and as its publisher wrote it on demand. */
export function useSignalNameTranslation(
  source: SignalNameSource | null | undefined,
  options?: SignalNameOptions,
) {
  const [showOriginal, setShowOriginal] = useState(false);
  return {
    displayName: getDisplaySignalName(source, showOriginal, options),
    canToggle: canToggleAiTranslation(source, options),
    showOriginal,
    setShowOriginal,
    toggle: () => setShowOriginal((shown) => !shown),
  };
}
