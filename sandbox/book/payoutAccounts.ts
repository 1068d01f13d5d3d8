import type { PayoutKind, WithdrawAccount, WithdrawLimitRule } from '../../src/core/api/fundingApi';
import { Refusal } from '../reply';

/** For how long money stays in once the member has changed where it may go. */
const BLOCK = 24 * 60 * 60;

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

/** Where members have their money paid out to. */
export function createPayoutAccounts(now: () => number) {
  let accounts: PayoutAccount[] = [];
  const changes: Change[] = [];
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
    /** Seconds until the member's money may leave again. */
    payoutBlockOf: (member: Owner): number =>
      Math.max(
        0,
        ...(['trc20', 'bank', 'WIT'] as const).map(
          (kind) => payoutRuleOf(member, kind).open_time - seconds(),
        ),
      ),
    /** Adds an account, or changes the one with this id. */
    bindPayoutAccount(
      member: Owner,
      kind: PayoutKind,
      { id, created_at = seconds(), ...details }: Partial<WithdrawAccount>,
    ): void {
      const log = (type: Change['type']) =>
        void changes.push({ memberId: member.id, kind, type, time: created_at });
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
