import {
  changeBindLoginPassword,
  setAccountPasswd,
  setReadonlyPasswd,
} from '@/core/api/accountApi';
import type { TradingAccountRecord } from '@/core/trading/types';

import type { AccountSheet } from './accountSheets';

interface NewPassword {
  password: string;
  /** From the member's e-mail. */
  code: string;
}

const inOwn =
  (set: typeof setAccountPasswd) =>
  ({ loginid, server_id }: TradingAccountRecord, change: NewPassword) =>
    set({ loginid, server_id, ...change });

/**
 * The passwords of accounts that can be changed, with keys among the texts of `accountManage`.
 * Another broker's rules are not known: there the app only stores what is valid already.
 */
export const PASSWORD_CHANGES = {
  readonlyPassword: {
    title: 'setReadonlyPwdTitle',
    tip: 'readonlyPwdTip',
    label: 'newReadonlyPwd',
    success: 'readonlyPwdSetSuccess',
    codeType: 21,
    isOwn: true,
    send: inOwn(setReadonlyPasswd),
  },
  tradingPassword: {
    title: 'setTradePwdTitle',
    tip: undefined,
    label: undefined,
    success: 'tradePwdSetSuccess',
    codeType: 20,
    isOwn: true,
    send: inOwn(setAccountPasswd),
  },
  syncPassword: {
    title: 'syncPasswordTitle',
    tip: undefined,
    label: undefined,
    success: 'syncPasswordSuccess',
    codeType: 28,
    isOwn: false,
    send: ({ loginid, server_name }: TradingAccountRecord, change: NewPassword) =>
      changeBindLoginPassword({ exchange_name: server_name, loginid, ...change }),
  },
} as const satisfies Partial<Record<AccountSheet['kind'], unknown>>;
