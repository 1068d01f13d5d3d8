import type * as assetsApi from '../../src/core/api/assetsApi';
import type { updateMoneyChangeSearchConfig } from '../../src/core/api/securityApi';
import type * as api from '../../src/core/api/tradeApi';
import type { MoneyChangeRecord } from '../../src/core/trading/types';
import { within } from '../book/flows';
import type { Account, Movement, Side, State } from '../book/records';
import type { Member } from '../broker';
import { forMember, pageOf, type Family } from '../reply';

const TYPES: Record<Movement['kind'], string> = {
  deposit: 'Deposit',
  withdrawal: 'Withdrawal',
  transfer: 'Transfer',
  topUp: 'Top-up',
  bonus: 'Bonus',
  rebate: 'Rebate',
  copy: 'Copy trading',
  copyFee: 'Copy fee',
  investment: 'PAMM investment',
  redemption: 'PAMM redemption',
  pammFee: 'PAMM fee',
};

const STATES: Record<State, Pick<MoneyChangeRecord, 'status' | 'status_trans'>> = {
  done: { status: 'finish', status_trans: 'Completed' },
  refused: { status: 'reject', status_trans: 'Rejected' },
  waiting: { status: 'wait', status_trans: 'Pending' },
};

type Search = Parameters<typeof assetsApi.searchMoneyChanges>[0];

const seconds = (time: number): number => Math.floor(time / 1000);

const nameOf = (side: Side, { kind, channel = 'Bank transfer' }: Movement): string => {
  if (side.account?.kind === 'wallet') return `Wallet-${side.account.loginid}`;
  if (side.account?.kind === 'copy') return `Copy-${side.account.loginid}`;
  if (side.account) return `${side.account.mt_type}-${side.account.loginid}`;
  return kind === 'deposit' || kind === 'withdrawal' ? channel : 'Platform';
};

export const createMovementHandlers: Family = ({ broker, book }) => {
  /** One side as the account viewed sees it: whose it is, and what has become of its balance. */
  function sideOf(movement: Movement, name: 'from' | 'to') {
    const { id, kind, requestedAt, decidedAt = requestedAt } = movement;
    const side = movement[name];
    const { account, currency } = side;
    const change = name === 'from' ? -side.amount : side.amount;
    const time = name === 'from' ? requestedAt : decidedAt;
    const has = (last: number) =>
      account &&
      (kind === 'bonus' ? book.creditOf : book.balanceOf)(account, time, last).toFixed(2);
    const member = broker.members.find(({ id }) => id === account?.memberId);
    return {
      txt: nameOf(side, movement),
      member_id: member?.id ?? null,
      nickname: member?.nickname ?? '',
      desc: member ? `${member.nickname} (${member.id})` : nameOf(side, movement),
      currency,
      amount_change: change.toFixed(2),
      amount_old: has(id - 1) ?? '',
      amount_new: has(id) ?? '',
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
      from_txt: from.txt,
      from_member_id: from.member_id,
      from_nickname: from.nickname,
      from_member_desc: from.desc,
      to_member_desc: to.desc,
      memo: '',
      from_currency: from.currency,
      from_amount_change: from.amount_change,
      from_amount_old: from.amount_old,
      from_amount_new: from.amount_new,
      to_txt: to.txt,
      to_member_id: to.member_id,
      to_nickname: to.nickname,
      to_currency: to.currency,
      to_amount_change: to.amount_change,
      to_amount_old: to.amount_old,
      to_amount_new: to.amount_new,
      exchange_rate_value: Number(rate.toPrecision(6)),
      create_time: seconds(requestedAt),
      update_time: seconds(decidedAt),
    };
  }

  /** The accounts whose movements are asked for. */
  function accountsIn(member: Member, body: Partial<Search>): Account[] {
    if (body.search_member) return [book.walletOf(member)];
    if (body.loginid) return [book.findAccount(member, body)];
    return [...book.accountsOf(member), book.walletOf(member)];
  }

  function matches(movement: Movement, body: Partial<Search>): boolean {
    const members = [movement.from, movement.to].map(({ account }) =>
      broker.members.find(({ id }) => id === account?.memberId),
    );
    const has = (keyword = '', texts: unknown[]) =>
      texts.some((text) => String(text ?? '').includes(keyword));
    return (
      (!body.type || body.type.split(',').includes(movement.kind)) &&
      within(body, movement.requestedAt) &&
      has(body.source_order_no, [movement.id]) &&
      has(
        body.login,
        members.map((one) => one?.id),
      ) &&
      has(
        body.source_user_name,
        members.map((one) => one?.nickname),
      ) &&
      has(
        body.source_email,
        members.map((one) => one?.email),
      )
    );
  }

  return {
    /** By page for one account, by cursor with many filters for all. */
    '/api/v2/pay/money_change_detail_search_signal': forMember<
      typeof api.getMoneyChangeDetailApi,
      Partial<Search> & { page?: number; page_size: number }
    >(({ member, body }) => {
      const { page = 1, page_size, next_cursor, from } = body;
      const accounts = accountsIn(member, body);
      const leaves = ({ from: { account } }: Movement) => !!account && accounts.includes(account);
      const comes = ({ to: { account } }: Movement) => !!account && accounts.includes(account);
      const found = book
        .movements()
        .filter(
          (movement) =>
            ((from !== 2 && leaves(movement)) || (from !== 1 && comes(movement))) &&
            matches(movement, body),
        )
        .sort((a, b) => b.requestedAt - a.requestedAt || b.id - a.id);
      const last = found.findIndex(({ id }) => id === Number(next_cursor));
      const rest = found.slice(last + 1);
      const rows = pageOf(rest, page, page_size);
      return {
        data: rows.map((movement) => recordOf(movement, from !== 2 && leaves(movement))),
        next_cursor: rows.length > 0 ? String(rows.at(-1)?.id) : null,
        prev_cursor: null,
        has_next: page * page_size < rest.length,
      };
    }),

    '/api/pay/money_change_search_config': forMember<typeof updateMoneyChangeSearchConfig>(() => ({
      type: Object.entries(TYPES).map(([ext_id, label]) => ({ label, ext_id })),
    })),
  };
};
