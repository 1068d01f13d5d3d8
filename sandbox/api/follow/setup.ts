import type { FollowApi } from '../../../src/core/api/followApi';
import type { CopySettings } from '../../../src/core/api/followSetupApi';
import type { Account } from '../../book/records';
import type { Member } from '../../broker';
import { ALL_TIME, createRecord } from '../../copying/figures';
import { sourceOf } from '../../copying/following';
import { copyStatusOf, statusOf, type Copy, type Signal } from '../../copying/records';
import { nameOn, suffixesOn } from '../../copying/symbols';
import { invitersOf } from '../../invitations';
import { forMember, Refusal } from '../../reply';

import { findAccount, findCopy, findSignal, type FollowHandlers } from './context';

const keysOf = (names: string[]): Record<string, object> =>
  Object.fromEntries(names.map((name) => [name, {}]));

/** All that is not about the payment; what the member has left out is lifted. */
const settingsOf = (body: CopySettings): Copy['settings'] => ({
  direct: body.direct,
  follow_times: body.follow_times,
  symbols: body.symbols,
  symbol_match: body.symbol_match,
  target_profit: body.target_profit,
  stop_loss: body.stop_loss,
});

/** Setting copies up, and mending what they missed. */
export const createSetupHandlers: FollowHandlers = (services, family) => {
  const { broker, book, market, copying } = services;
  const allSymbols = [...market.instruments.keys()];

  /** The account that a copy shall go to. */
  function checkedAccount(
    member: Member,
    body: CopySettings,
    signal: Signal,
    copy?: Copy,
  ): Account {
    broker.fundPasswords.check(member, body.fund_password);
    if (!(body.follow_times >= 0.01)) throw new Refusal(422, 'The multiplier is too low');
    const account = findAccount(services, family, member, body);
    if (!account.real || account.isArchived || account.is_single) {
      throw new Refusal(422, 'This account cannot copy signals');
    }
    const isCopied = copying()
      .copiesOf(member)
      .some(
        (one) =>
          one !== copy &&
          one.signal === signal &&
          one.account === account &&
          copyStatusOf(one) >= 0,
      );
    if (isCopied) throw new Refusal(422, 'This account copies the signal already');
    return account;
  }

  return {
    [`/api/${family}/follow_symbol_list`]: forMember<FollowApi['getSignalSourceSymbols']>(
      ({ body }) => {
        const { account, symbols } = findSignal(copying(), body.signal_id);
        const traded = symbols.length > 0 ? symbols : allSymbols;
        return keysOf(traded.map((symbol) => nameOn(account, symbol)));
      },
    ),
    [`/api/${family}/my_symbol_list`]: forMember<FollowApi['getMySymbolList']>(
      ({ member, body }) => {
        const account = findAccount(services, family, member, body);
        return keysOf(allSymbols.map((symbol) => nameOn(account, symbol)));
      },
    ),
    [`/api/${family}/follow_symbol_suffixs`]: forMember<
      FollowApi['getFollowSymbolSuffixs'],
      { signal_id?: number; server?: string; loginid?: number }
    >(({ member, body: { signal_id, server, loginid } }) =>
      suffixesOn(
        signal_id
          ? findSignal(copying(), signal_id).account
          : findAccount(services, family, member, { loginid, server_name: server }),
      ),
    ),

    [`/api/${family}/sub`]: forMember<FollowApi['getSubCopy']>(({ member, body }) => {
      const signal = findSignal(copying(), body.signal_id);
      if (statusOf(signal) !== 9 || signal.publisher === member) {
        throw new Refusal(422, 'This signal cannot be copied');
      }
      const account = checkedAccount(member, body, signal);
      const sharer = broker.members.find(({ id }) => id === Number(body.invite_code));
      copying().startCopy(
        {
          signal,
          member,
          account,
          settings: settingsOf(body),
          createdAt: Date.now(),
          sharer: sharer === member ? undefined : sharer,
          inviters: invitersOf(broker.members, member),
        },
        body.sub_month || 1,
      );
    }),

    [`/api/${family}/edit_sub`]: forMember<FollowApi['getEditCopy']>(({ member, body }) => {
      const copy = findCopy(copying(), member, body.copy_id);
      if (copyStatusOf(copy) !== 1) throw new Refusal(422, 'This copy has ended');
      const account = checkedAccount(member, body, copy.signal, copy);
      if (body.sub_month) copying().subscribe(copy, body.sub_month, { account });
      const { target_profit, stop_loss } = copy.settings;
      // Across brokers the form knows of no limits.
      const kept = family === 'follow2' && { target_profit, stop_loss };
      copying().changeCopy(copy, account, { ...settingsOf(body), ...kept });
    }),

    [`/api/${family}/${family === 'follow' ? 'cancel_copy' : 'cancel_follow'}`]: forMember<
      FollowApi['cancelCopy']
    >(({ member, body }) => {
      const copy = findCopy(copying(), member, body.copy_id);
      if (copyStatusOf(copy) === -1) throw new Refusal(422, 'This copy has ended');
      copying().endCopy(copy);
    }),

    [`/api/${family}/signal_position_list`]: forMember<FollowApi['getMissedPositions']>(
      ({ member, body }) => {
        const copy = findCopy(copying(), member, body.copy_id);
        const { account, signal } = copy;
        return {
          list: copying()
            .missedBy(copy)
            .map((order) => ({
              id: order.TICKET,
              ticket: order.TICKET,
              cmd: String(order.CMD),
              open_time: order.OPEN_TIME,
              volume: order.VOLUME,
              symbol: nameOn(signal.account, order.SYMBOL),
              open_price: order.OPEN_PRICE,
              current_price: order.CLOSE_PRICE,
              account: signal.account.loginid,
            })),
          mt: {
            server_name: account.server_name,
            loginid: account.loginid,
            balance: book.balanceOf(account).toFixed(2),
            currency: account.currency,
            ...(family === 'follow2' && {
              follow_profit_amount: copying().earnedBy(copy).toFixed(2),
              earning_rate: createRecord(book, account).rateIn(ALL_TIME),
            }),
          },
        };
      },
    ),

    /** All that can be copied is; the member hears of a reason only when nothing could. */
    [`/api/${family}/fix_order`]: forMember<FollowApi['replenishCopy']>(({ member, body }) => {
      const copy = findCopy(copying(), member, body.copy_id);
      if (copyStatusOf(copy) !== 1) throw new Refusal(422, 'This copy has ended');
      const made = copying()
        .missedBy(copy)
        .filter(({ TICKET }) => body.ticket.map(Number).includes(TICKET))
        .map((order) => copying().follow(copy, sourceOf(order)));
      if (made.some(({ ticket }) => ticket)) return;
      throw new Refusal(422, made[0]?.memo ?? 'These positions are closed by now');
    }),
  };
};
