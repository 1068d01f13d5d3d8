import { i18n } from '../i18n';

/** A label that something follows. French sets its colons apart. */
export const withColon = (label: string): string =>
  i18n.language === 'fr' ? `${label}\u00A0:` : `${label}:`;
