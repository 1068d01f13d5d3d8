import type * as api from '../../src/core/api/tradeApi';
import type { MoneyChangeRecord } from '../../src/core/trading/types';
import type { Account, Movement, Side, State } from '../book/records';
import { forMember, pageOf, type Family } from '../reply';

const TYPES: Record<Movement['kind'], string> = {
  deposit: 'Deposit',
  withdrawal: 'Withdrawal',
  transfer: 'Transfer',
  topUp: 'Top-up',
  bonus: 'Bonus',
};

const STATES: Record<State, Pick<MoneyChangeRecord, 'status' | 'status_trans'>> = {
  done: { status: 'finish', status_trans: 'Completed' },
  refused: { status: 'reject', status_trans: 'Rejected' },
  waiting: { status: 'wait', status_trans: 'Pending' },
};

const seconds = (time: number): number => Math.floor(time / 1000);

const nameOf = (side: Side, kind: Movement['kind']): string => {
  if (side.account?.kind === 'wallet') return `Wallet-${side.account.loginid}`;
  if (side.account) return `${side.account.mt_type}-${side.account.loginid}`;
  return kind === 'topUp' || kind === 'bonus' ? 'Platform' : 'Bank transfer';
};

export const createMovementHandlers: Family = ({ broker, book }) => {
  /** One side as the account viewed sees it: whose it is, and what has become of its balance. */
  function sideOf(movement: Movement, name: 'from' | 'to') {
    const { kind, requestedAt, decidedAt = requestedAt } = movement;
    const side = movement[name];
    const { account, currency } = side;
    const change = name === 'from' ? -side.amount : side.amount;
    const has = (time: number) =>
      account &&
      (kind === 'bonus' ? book.creditOf(account, time) : book.balanceOf(account, time)).toFixed(2);
    const time = name === 'from' ? requestedAt : decidedAt;
    const member = broker.members.find(({ id }) => id === account?.memberId);
    return {
      txt: nameOf(side, kind),
      member_id: member?.id ?? null,
      nickname: member?.nickname ?? '',
      currency,
      amount_change: change.toFixed(2),
      amount_old: has(time - 1) ?? '',
      amount_new: has(time) ?? '',
    };
  }

  function recordOf(movement: Movement, isOutgoing: boolean): MoneyChangeRecord {
    const { id, kind, state, rate, requestedAt, decidedAt = requestedAt } = movement;
    const [from, to] = [sideOf(movement, 'from'), sideOf(movement, 'to')];
    return {
      id,
      type_id: id,
      type_txt_trans: TYPES[kind],
      ...STATES[state],
      direction: isOutgoing ? 0 : 1,
      ...{ from_txt: from.txt, from_member_id: from.member_id, from_nickname: from.nickname },
      ...{ from_currency: from.currency, from_amount_change: from.amount_change },
      ...{ from_amount_old: from.amount_old, from_amount_new: from.amount_new },
      ...{ to_txt: to.txt, to_member_id: to.member_id, to_nickname: to.nickname },
      ...{ to_currency: to.currency, to_amount_change: to.amount_change },
      ...{ to_amount_old: to.amount_old, to_amount_new: to.amount_new },
      exchange_rate_value: Number(rate.toPrecision(6)),
      create_time: seconds(requestedAt),
      update_time: seconds(decidedAt),
    };
  }

  return {
    '/api/v2/pay/money_change_detail_search_signal': forMember<typeof api.getMoneyChangeDetailApi>(
      ({ member, body }) => {
        const { page, page_size, from } = body;
        const account: Account = book.findAccount(member, body);
        const found = book
          .movements()
          .filter(
            (movement) =>
              (from !== 2 && movement.from.account === account) ||
              (from !== 1 && movement.to.account === account),
          )
          .sort((a, b) => b.requestedAt - a.requestedAt || b.id - a.id);
        return {
          data: pageOf(found, page, page_size).map((movement) =>
            recordOf(movement, movement.from.account === account),
          ),
          next_cursor: null,
          prev_cursor: null,
          has_next: page * page_size < found.length,
        };
      },
    ),
  };
};
