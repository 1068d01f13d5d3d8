import type { PayoutKind, WithdrawAccount, WithdrawLimitRule } from '../../src/core/api/fundingApi';
import { Refusal } from '../reply';

/** Seconds for which money stays in once the member has changed where it may go, or who may move it. */
export const BLOCK = 24 * 60 * 60;

interface PayoutAccount extends WithdrawAccount {
  id: number;
  memberId: number;
  kind: PayoutKind;
}

interface Change {
  memberId: number;
  kind: PayoutKind;
  type: 'first_bind' | 'not_first_bind' | 'modify_bind';
  /** Unix seconds. */
  time: number;
}

interface Owner {
  id: number;
}

interface Block {
  reason: string;
  /** Unix seconds. */
  open_time: number;
}

/** Where members have their money paid out to. */
export function createPayoutAccounts(now: () => number) {
  let accounts: PayoutAccount[] = [];
  const changes: Change[] = [];
  /** By member. */
  const blocks = new Map<Owner['id'], Block>();
  let lastId = 0;
  const seconds = () => Math.floor(now() / 1000);

  const changesOf = ({ id }: Owner, kind: PayoutKind) =>
    changes.filter((change) => change.memberId === id && change.kind === kind);
  const payoutAccountsOf = ({ id }: Owner, kind: PayoutKind) =>
    accounts.filter((account) => account.memberId === id && account.kind === kind);

  /** What the last change has started. The first account of a kind blocks nothing. */
  function payoutRuleOf(member: Owner, kind: PayoutKind) {
    const last = changesOf(member, kind).at(-1);
    const isFirst = !last || last.type === 'first_bind';
    const open_time = isFirst ? 0 : last.time + BLOCK;
    const isOver = open_time <= seconds();
    return {
      hit: last ? 1 : 0,
      bind_type: last?.type ?? 'none',
      withdraw_limit_type: isFirst ? 'no_limit' : isOver ? 'limit_open' : 'within_limit',
      open_time,
      not_first_bind_limit_seconds: BLOCK,
      modify_bind_limit_seconds: BLOCK,
    } satisfies WithdrawLimitRule;
  }

  return {
    payoutAccountsOf,
    payoutRuleOf,
    /** Keeps the member's money in after a change of what protects the account. */
    blockPayouts: ({ id }: Owner, reason: string): void =>
      void blocks.set(id, { reason, open_time: seconds() + BLOCK }),
    /** What keeps the member's money in, and for how many seconds more; nothing if it may leave. */
    payoutBlockOf(member: Owner): { reason: string; seconds: number } | undefined {
      const kinds = ['trc20', 'bank', 'WIT'] as const;
      const [last] = [
        ...kinds.map((kind) => ({ ...payoutRuleOf(member, kind), reason: 'Non-First Binding' })),
        ...[blocks.get(member.id) ?? []].flat(),
      ].sort((a, b) => b.open_time - a.open_time);
      const left = (last?.open_time ?? 0) - seconds();
      return last && left > 0 ? { reason: last.reason, seconds: left } : undefined;
    },
    /** Adds an account, or changes the one with this id. */
    bindPayoutAccount(
      member: Owner,
      kind: PayoutKind,
      { id, created_at = seconds(), ...details }: Partial<WithdrawAccount>,
    ): void {
      const log = (type: Change['type']) =>
        void changes.push({ memberId: member.id, kind, type, time: Number(created_at) });
      if (!id) {
        log(changesOf(member, kind).length ? 'not_first_bind' : 'first_bind');
        // Numbers are given once for all kinds: whoever deletes an account names no more of it.
        accounts.push({ ...details, created_at, id: ++lastId, memberId: member.id, kind });
        return;
      }
      const old = payoutAccountsOf(member, kind).find((account) => account.id === Number(id));
      if (!old) throw new Refusal(404, 'There is no such account');
      log('modify_bind');
      Object.assign(old, details);
    },
    deletePayoutAccount(member: Owner, id: unknown): void {
      const left = accounts.filter(
        (account) => account.id !== Number(id) || account.memberId !== member.id,
      );
      if (left.length === accounts.length) throw new Refusal(404, 'There is no such account');
      accounts = left;
    },
  };
}
