import type { ParseKeys } from 'i18next';

import type { StatusTone } from '@/components/widgets/StatusBadge';

interface AccountTag {
  text: ParseKeys<'ibCustomer'>;
  tone: StatusTone;
}

const TAGS: Record<string, AccountTag | undefined> = {
  local: { text: 'accountManage.list.localsignal', tone: 'primary' },
  cross: { text: 'accountManage.list.outsignal', tone: 'success' },
  qel: { text: 'accountManage.list.smartsignal', tone: 'success' },
  pamm: { text: 'accountManage.list.pamm', tone: 'error' },
  follow: { text: 'accountManage.list.follow', tone: 'warning' },
};

/** What a trading account serves; nothing for a plain one. */
export const getTagStatus = (tag: string): AccountTag | undefined =>
  Object.hasOwn(TAGS, tag) ? TAGS[tag] : undefined;
