import type { enMessages } from './locales/en';

/** A key that the English catalogue lacks is a type error. */
declare module 'i18next' {
  interface CustomTypeOptions {
    defaultNS: 'common';
    resources: typeof enMessages;
  }
}
