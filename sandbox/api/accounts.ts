import { GATEWAY_PATH } from '../gateway';
import { SERVER_OFFSET } from '../market/clock';
import { Refusal, signedIn, type Handler } from '../reply';

export const accountHandlers: Record<string, Handler> = {
  '/api/exchange/get_default_account': (call) => {
    const { market, headers } = call;
    // A visitor has no token. One that has run out is no visitor's.
    const member = headers.authorization ? signedIn(call) : undefined;
    const server_host = `ws://${headers.host}${GATEWAY_PATH}`;
    const server = { server_host, server_offset_seconds: SERVER_OFFSET };
    const account = member && market.book.currentAccount(member);
    if (!account) return { loginid: 0, server_id: 0, server_name: 'GPW-Rmfr_1', ...server };
    const { BALANCE, CREDIT, EQUITY, MARGIN, MARGIN_FREE } = market.figuresOf(account);
    return {
      loginid: account.loginid,
      server_id: account.server_id,
      server_name: account.server_name,
      mt_type: account.mt_type,
      currency: account.currency,
      real: account.real,
      account_name: account.account_name,
      balance: BALANCE,
      credit: CREDIT,
      equity: EQUITY,
      margin: MARGIN,
      margin_free: MARGIN_FREE,
      ...server,
    };
  },
  '/api/exchange/switch': (call) => {
    const { book } = call.market;
    const own = book.accountsOf(signedIn(call));
    const next = own.find(
      ({ ext_id, isArchived }) => ext_id === Number(call.body.id) && !isArchived,
    );
    if (!next) throw new Refusal(404, 'There is no such account');
    book.makeCurrent(next);
    return 1;
  },
};
