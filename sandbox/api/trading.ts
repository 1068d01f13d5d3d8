import type { Account } from '../book/records';
import type { Instrument } from '../market/instruments';
import { PICTURE_PATH, pictureOf, picturesOf } from '../market/pictures';
import { pageOf, Refusal, signedIn, type Call, type Handler } from '../reply';

/** The symbols that each member has marked. */
const favorites = new WeakMap<object, Set<string>>();
const favoritesOf = ({ member }: Call): Set<string> => {
  if (!member) return new Set();
  const marked = favorites.get(member) ?? new Set(['EURUSD', 'XAUUSD', 'BTCUSD']);
  favorites.set(member, marked);
  return marked;
};

const types = ({ market }: Call) =>
  [...new Set([...market.instruments.values()].map(({ type }) => type))].map((title, index) => ({
    id: index + 1,
    title,
  }));

function symbols(call: Call) {
  const { type = '', keyword = '', page, page_size } = call.body;
  const marked = favoritesOf(call);
  const isWanted = (one: Instrument) =>
    (!type || (type === 'favorites' ? marked.has(one.symbol) : one.type === type)) &&
    `${one.symbol} ${one.description}`.toLowerCase().includes(String(keyword).toLowerCase());
  const list = [...call.market.instruments.values()].filter(isWanted);
  return {
    list: pageOf(list, page, page_size).map((one) => ({
      id: one.id,
      symbol: one.symbol,
      description: one.description,
      digits: one.digits,
      symbol_svg: picturesOf(one, call.headers.host),
      is_favorite: marked.has(one.symbol) ? 1 : 0,
    })),
    total: list.length,
  };
}

const accountOf = (call: Call): Account => call.market.book.findAccount(signedIn(call), call.body);

export const tradingHandlers: Record<string, Handler> = {
  '/api/trade/mt_safe_code': (call) => ({
    safe_code: call.market.issueSafeCode(accountOf(call)),
  }),
  '/api/trade/get_type_list': types,
  '/api/symbol/type': types,
  '/api/trade/symbol': symbols,
  '/api/symbol/index': symbols,
  '/api/symbol/svg_list': ({ market, headers }) =>
    [...market.instruments.values()].map((one) => ({
      symbol: one.symbol,
      ...picturesOf(one, headers.host),
    })),
  [PICTURE_PATH]: ({ query }) => pictureOf(query.get('name') ?? ''),
  '/api/symbol/favorites': (call) => {
    signedIn(call);
    const marked = favoritesOf(call);
    const id = Number(call.body.symbol_id);
    const found = [...call.market.instruments.values()].find((one) => one.id === id);
    if (found && !marked.delete(found.symbol)) marked.add(found.symbol);
  },
  '/api/trade/symbol_info': (call) => {
    const wanted = String(call.body.symbol).split(',');
    const account = call.member && call.market.book.currentAccount(call.member);
    return Object.fromEntries(
      wanted.flatMap((name) => {
        const one = call.market.instruments.get(name);
        if (!one) return [];
        const info = {
          symbol: name,
          symbol_id: one.id,
          description: one.description,
          digits: one.digits,
          contract_size: one.contractSize,
          currency: one.marginCurrency,
          min_volume: one.minLots,
          max_volume: one.maxLots,
          step_volume: one.lotStep,
          stop_level: one.stopLevel,
          sessions_quote: one.sessions,
          symbol_svg: picturesOf(one, call.headers.host),
          margin_in_user_currency: account && call.market.marginOf(account.currency, name, 1),
          is_favorite: favoritesOf(call).has(name) ? 1 : 0,
        };
        return [[name, info]];
      }),
    );
  },
  '/api/trade/order_position': (call) => {
    const account = accountOf(call);
    const { cmd, page, pageSize } = call.body;
    const orders =
      Number(cmd) === 2 ? call.market.pendingOf(account) : call.market.positionsOf(account);
    return { data: pageOf(orders, page, pageSize), total: orders.length };
  },
  '/api/trade/order_modify': (call) => {
    const { ticket, tp, sl, price } = call.body;
    const level = (value: unknown) => (value === undefined ? undefined : Number(value));
    try {
      const change = { tp: level(tp), sl: level(sl), price: level(price) };
      call.market.modify(accountOf(call), Number(ticket), change);
    } catch (failure) {
      throw failure instanceof Refusal ? failure : new Refusal(422, (failure as Error).message);
    }
    return {};
  },
  '/api/trade/check_permission': (call) => {
    if (call.body.loginid) return { can_trade: 1 };
    return Object.fromEntries(
      call.market.book
        .accountsOf(signedIn(call))
        .map(({ server_id, loginid }) => [`${server_id}_${loginid}`, { can_trade: 1 }]),
    );
  },
};
