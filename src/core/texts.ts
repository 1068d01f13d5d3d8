import { i18n } from './i18n';

/** Texts are looked up when asked for, so they follow a switch of language at once. */
export const getToastMessages = () => ({
  SYSTEM_BUSY: i18n.t('common:toast.systemBusy'),
  NETWORK_ERROR: i18n.t('common:toast.networkError'),
  SERVER_ERROR: i18n.t('common:toast.serverError'),
});

export const ACCOUNT_TAGS = (): Record<string, string | undefined> => ({
  local: i18n.t('common:accountTags.local'),
  cross: i18n.t('common:accountTags.cross'),
  qel: i18n.t('common:accountTags.qel'),
  pamm: i18n.t('common:accountTags.pamm'),
  follow: i18n.t('common:accountTags.follow'),
});
