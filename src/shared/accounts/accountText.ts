import { toLatinDigits } from '@/core/format/latinDigits';

export const ACCOUNT_TEXT_LENGTH = 20;

/** Neither printable Latin nor Chinese. */
const REFUSED = /[^\u0020-\u007E\u00A0-\u00FF\u3000-\u303F\u4E00-\u9FA5]/g;

/** What the trade servers can store of a typed name. */
export const filterAccountText = (typed: string): string =>
  toLatinDigits(typed).replace(REFUSED, '').slice(0, ACCOUNT_TEXT_LENGTH);
