import { useState } from 'react';

import type { Numeric } from '@/core/trading/types';

type Text = string | null | undefined;

export interface TranslationSwitch {
  /** Whether there are translations. */
  canToggle: boolean;
  showOriginal: boolean;
  toggle: () => void;
}

/**
 * Texts of a record that show translated at first, and as they were written on demand: all of them
 * together. Each is read from the first of its fields that says something.
 */
export function useTranslated(record: { ai_trans_switch?: Numeric } | undefined) {
  const canToggle = Number(record?.ai_trans_switch) === 1;
  const [isWanted, setWanted] = useState(false);
  if (isWanted && !canToggle) setWanted(false);
  const showOriginal = isWanted && canToggle;
  return {
    translation: {
      canToggle,
      showOriginal,
      toggle: () => setWanted(!showOriginal),
    } satisfies TranslationSwitch,
    read: (translated: readonly Text[], written: readonly Text[]): string =>
      [...(showOriginal ? [] : translated), ...written].find(Boolean) || '-',
  };
}
