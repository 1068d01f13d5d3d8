import type * as symbolApi from '../../src/core/api/symbolSvgApi';
import type * as api from '../../src/core/api/tradeApi';
import type { TradePermission } from '../../src/core/trading/types';
import type { Account } from '../book/records';
import type { Member } from '../broker';
import type { Instrument } from '../market/instruments';
import { PICTURE_PATH, pictureOf, picturesOf } from '../market/pictures';
import { forAnyone, forMember, pageOf, Refusal, type Call, type Family } from '../reply';

export const createTradingHandlers: Family = ({ book, market }) => {
  const instruments = () => [...market.instruments.values()];

  /** The symbols that each member has marked. */
  const favorites = new Map<Member, Set<string>>();
  function favoritesOf(member: Member | undefined): Set<string> {
    if (!member) return new Set();
    const marked = favorites.get(member) ?? new Set(['EURUSD', 'XAUUSD', 'BTCUSD']);
    favorites.set(member, marked);
    return marked;
  }

  const types = () =>
    [...new Set(instruments().map(({ type }) => type))].map((title, index) => ({
      id: index + 1,
      title,
    }));

  function symbols({ member, body, headers }: Call<api.SymbolQuery>) {
    const { type = '', keyword = '', page, page_size } = body;
    const marked = favoritesOf(member);
    const isWanted = (one: Instrument) =>
      (!type || (type === 'favorites' ? marked.has(one.symbol) : one.type === type)) &&
      `${one.symbol} ${one.description}`.toLowerCase().includes(keyword.toLowerCase());
    const list = instruments().filter(isWanted);
    return {
      list: pageOf(list, page, page_size).map((one) => ({
        id: one.id,
        symbol: one.symbol,
        description: one.description,
        digits: one.digits,
        symbol_svg: picturesOf(one, headers.host),
        is_favorite: marked.has(one.symbol) ? 1 : 0,
      })),
      total: list.length,
    };
  }

  function permissionOf(account: Account): TradePermission {
    const { minimum, paid } = book.firstFunding(account);
    const missing = Math.max(0, minimum - paid);
    return {
      can_trade: missing ? '0' : '1',
      readonly_min_deposit: minimum,
      current_balance: paid,
      shortfall_amount: missing,
    };
  }

  return {
    '/api/trade/mt_safe_code': forMember<typeof api.mtSafeCodeApi>(({ member, body }) => ({
      safe_code: market.issueSafeCode(book.findAccount(member, body)),
    })),
    '/api/trade/get_type_list': forAnyone<typeof api.getTradeTypeApi>(types),
    '/api/symbol/type': forAnyone<typeof api.getTradeTypeNoLoginApi>(types),
    '/api/trade/symbol': forAnyone<typeof api.getTradeAccountSymbolApi>(symbols),
    '/api/symbol/index': forAnyone<typeof api.getTradeSymbolNoLoginApi>(symbols),
    '/api/symbol/svg_list': forAnyone<typeof symbolApi.getSymbolSvgList>(({ headers }) =>
      instruments().map((one) => ({ symbol: one.symbol, ...picturesOf(one, headers.host) })),
    ),
    [PICTURE_PATH]: ({ query }) => pictureOf(query.get('name') ?? ''),
    '/api/symbol/favorites': forMember<typeof api.getTradeSymbolFavoritesApi>(
      ({ member, body }) => {
        const marked = favoritesOf(member);
        const found = instruments().find(({ id }) => id === body.symbol_id);
        if (found && !marked.delete(found.symbol)) marked.add(found.symbol);
      },
    ),
    '/api/trade/symbol_info': forAnyone<typeof api.getTradeSymbolInfoApi>(
      ({ member, body, headers }) => {
        const account = member && book.currentAccount(member);
        return Object.fromEntries(
          body.symbol.split(',').flatMap((name) => {
            const one = market.instruments.get(name);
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
              symbol_svg: picturesOf(one, headers.host),
              margin_in_user_currency: account && market.marginOf(account.currency, name, 1),
              is_favorite: favoritesOf(member).has(name) ? 1 : 0,
            };
            return [[name, info]];
          }),
        );
      },
    ),
    '/api/trade/order_position': forMember<typeof api.openPositionApi>(({ member, body }) => {
      const account = book.findAccount(member, body);
      const orders =
        Number(body.cmd) === 2 ? market.pendingOf(account) : market.positionsOf(account);
      return { data: pageOf(orders, body.page, body.pageSize), total: orders.length };
    }),
    '/api/trade/order_modify': forMember<typeof api.orderModifyApi>(({ member, body }) => {
      const { ticket, tp, sl, price } = body;
      const level = (value: unknown) => (value === undefined ? undefined : Number(value));
      const account = book.findAccount(member, body);
      try {
        market.modify(account, ticket, { tp: level(tp), sl: level(sl), price: level(price) });
      } catch (failure) {
        throw new Refusal(422, (failure as Error).message);
      }
    }),
    /** Of one account, or by the server and login of all. */
    '/api/trade/check_permission': forMember<
      typeof api.getCheckTradePermission | typeof api.getCheckTradePermissionList,
      Partial<Parameters<typeof api.getCheckTradePermission>[0]>
    >(({ member, body }) =>
      body.loginid
        ? permissionOf(book.findAccount(member, body))
        : Object.fromEntries(
            book
              .accountsOf(member)
              .map((account) => [`${account.server_id}_${account.loginid}`, permissionOf(account)]),
          ),
    ),
  };
};
