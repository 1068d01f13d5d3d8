import type { InviteCode } from '@/core/api/ibInvitesApi';
import { toExactText } from '@/core/format/searchText';

const MAX_LENGTH = 16;

/** What the field of a code takes: letters, digits and signs of the usual kinds, but no pictures. */
export const filterCode = (typed: string): string =>
  toExactText(typed)
    .replace(/[^\u0020-\u007E\u00A0-\u00FF\u3000-\u303F\u4E00-\u9FA5]/g, '')
    .slice(0, MAX_LENGTH);

/** 6 to 16 letters and digits, with at least one of each. */
export const isInviteCode = (code: string): boolean =>
  /^(?=.*[a-z])(?=.*\d)[a-z\d]{6,16}$/i.test(code);

/** Codes that the server has made up can get another name, once. */
export const canRename = ({ changeable }: InviteCode): boolean => Number(changeable) === 1;
