import type { Numeric } from '@/core/trading/types';

type Name = Numeric | null;

/** A record that names a signal or another product to copy, under any of these. */
export interface SignalNameSource {
  strategy_name?: Name;
  sign_name?: Name;
  signal_name?: Name;
  name?: Name;
  pamm_name?: Name;
  name_trans?: Name;
  strategy_name_trans?: Name;
  sign_name_trans?: Name;
  signal_name_trans?: Name;
  /** 1: the server offers the name as written beside its translation. */
  ai_trans_switch?: Numeric | null;
}

export interface SignalNameOptions {
  /** Offers the name as written wherever there is one. */
  forceShowWhenNamed?: boolean;
}

type Source = SignalNameSource | null | undefined;

const NO_NAME = '-';

const firstOf = (...names: (Name | undefined)[]): string => String(names.find(Boolean) ?? '');

export const getOriginalSignalName = (source: Source): string =>
  firstOf(
    source?.strategy_name,
    source?.sign_name,
    source?.signal_name,
    source?.name,
    source?.pamm_name,
  );

export const getTranslationOnlyName = (source: Source): string =>
  firstOf(
    source?.name_trans,
    source?.strategy_name_trans,
    source?.sign_name_trans,
    source?.signal_name_trans,
  );

export const getTranslatedSignalName = (source: Source): string =>
  getTranslationOnlyName(source) || getOriginalSignalName(source);

/** Whether the member may switch between the name as written and its translation. */
export function canToggleAiTranslation(
  source: Source,
  { forceShowWhenNamed = false }: SignalNameOptions = {},
): boolean {
  if (!source) return false;
  if (Number(source.ai_trans_switch) === 1) return true;
  const original = getOriginalSignalName(source).trim();
  const translation = getTranslationOnlyName(source).trim();
  return (
    Boolean(translation && translation !== original) || Boolean(forceShowWhenNamed && original)
  );
}

export function getDisplaySignalName(
  source: Source,
  showOriginal: boolean,
  options?: SignalNameOptions,
): string {
  const asWritten = showOriginal && canToggleAiTranslation(source, options);
  return (asWritten && getOriginalSignalName(source)) || getTranslatedSignalName(source) || NO_NAME;
}
