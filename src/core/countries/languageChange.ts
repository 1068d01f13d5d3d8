import { i18n } from '../i18n';

import { clearCountryCache } from './countryService';

/** Whoever has chosen the language clears the list too; one request shall serve for both. */
const SETTLED_AFTER = 100;

const listeners = new Set<() => void>();

const renew = () =>
  setTimeout(() => {
    clearCountryCache();
    listeners.forEach((listener) => listener());
  }, SETTLED_AFTER);

/** Calls back when the countries have to be loaded in another language. Returns the way to stop. */
export function onCountryLanguageChange(listener: () => void): () => void {
  if (listeners.size === 0) i18n.on('languageChanged', renew);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) i18n.off('languageChanged', renew);
  };
}
