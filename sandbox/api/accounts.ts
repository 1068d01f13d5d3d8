import type * as api from '../../src/core/api/accountApi';
import { VISITOR_SERVER } from '../../src/core/trading/constants';
import { GATEWAY_PATH } from '../gateway';
import { SERVER_OFFSET } from '../market/clock';
import { forAnyone, forMember, Refusal, signedIn, type Family } from '../reply';

export const createAccountHandlers: Family = ({ book, market }) => ({
  '/api/exchange/get_default_account': forAnyone<typeof api.getDefaultAccount>((call) => {
    const { headers } = call;
    // A visitor has no token. One that has run out is no visitor's.
    const member = headers.authorization ? signedIn(call) : undefined;
    const account = member && book.currentAccount(member);
    const figures = account && market.figuresOf(account);
    return {
      loginid: account?.loginid ?? 0,
      server_id: account?.server_id ?? 0,
      server_name: account?.server_name ?? VISITOR_SERVER,
      mt_type: account?.mt_type ?? '',
      currency: account?.currency,
      real: account?.real ?? 0,
      account_name: account?.account_name,
      balance: figures?.BALANCE ?? 0,
      credit: figures?.CREDIT ?? 0,
      equity: figures?.EQUITY ?? 0,
      margin: figures?.MARGIN ?? 0,
      margin_free: figures?.MARGIN_FREE ?? 0,
      server_host: `ws://${headers.host}${GATEWAY_PATH}`,
      server_offset_seconds: SERVER_OFFSET,
    };
  }),

  '/api/exchange/switch': forMember<typeof api.switchDefaultAccount>(({ member, body }) => {
    const next = book
      .accountsOf(member)
      .find(({ ext_id, isArchived }) => ext_id === Number(body.id) && !isArchived);
    if (!next) throw new Refusal(404, 'There is no such account');
    book.makeCurrent(next);
    return 1;
  }),
});
