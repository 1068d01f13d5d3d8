/*
 * Lets members list, add, change and delete the accounts to which they withdraw, and read the
 * limits for each kind. The three bind routes turn their own field names into one common form and
 * hand it to a shared step. That step saves only from within the redeeming of a withdraw_address
 * passage.
 */
import type * as api from '../../src/core/api/fundingApi';
import { forMember, Refusal, type Call, type Family } from '../reply';

/**
 * A call whose member is certain to be there, so bind needs no check for null.
 */
type MemberCall = Call<object> & { member: NonNullable<Call['member']> };

export const createPayoutAccountHandlers: Family = ({ broker, book }) => {
  /** Adds or changes an account for a member who has been verified for it. */
  function bind(
    call: MemberCall,
    kind: api.PayoutKind,
    details: Partial<api.WithdrawAccount>,
  ): void {
    // The check of the fields and the saving both sit in the callback, so neither happens unless
    // redeem runs it.
    broker.passages.redeem(call, 'withdraw_address', () => {
      // The remark is taken out first because it may stay empty; the id is exempt from the check
      // too. Any other text of only spaces counts as empty.
      const { remark, ...required } = details;
      if (Object.entries(required).some(([name, text]) => name !== 'id' && !String(text).trim())) {
        throw new Refusal(422, 'Please fill in all fields');
      }
      book.bindPayoutAccount(call.member, kind, { ...required, remark });
    });
  }

  // The bank list has its own names for the kinds, while the limit rules use the kinds themselves
  // as keys. A new kind needs an entry in both.
  return {
    '/api/member/bank_list': forMember<typeof api.getBankList>(({ member }) => ({
      Chain: book.payoutAccountsOf(member, 'trc20'),
      Bank: book.payoutAccountsOf(member, 'bank'),
      Wirebank: book.payoutAccountsOf(member, 'WIT'),
    })),
    '/api/member/delete_withdraw_list': forMember<typeof api.deleteWithdrawAccount>(
      ({ member, body }) => book.deletePayoutAccount(member, body.id),
    ),
    '/api/risk_withdraw/limit_rules': forMember<typeof api.limitRulesApi>(({ member }) => ({
      trc20: book.payoutRuleOf(member, 'trc20'),
      bank: book.payoutRuleOf(member, 'bank'),
      WIT: book.payoutRuleOf(member, 'WIT'),
    })),

    '/api/member/bind_withdraw_address': forMember<typeof api.bindWithdrawAddress>((call) => {
      const { id, type, address } = call.body;
      if (!['erc', 'trc20', 'bsc'].includes(type)) throw new Refusal(422, 'Unknown chain');
      // All three chains are stored under the kind trc20, and type tells them apart: a bsc address
      // is saved as trc20 with type bsc.
      bind(call, 'trc20', { id, type, address });
      return 1;
    }),
    '/api/member/bind_bank': forMember<typeof api.bindBank>((call) => {
      const { id, username, bank_name, bank_card_no, ifsc } = call.body;
      bind(call, 'bank', { id, username, bank_name, bank_card_no, ifsc });
    }),
    '/api/member/bind_wire_bank': forMember<typeof api.bindWireBank>((call) => {
      const { id, wire_username, wire_bankname, wire_bankaccount, wire_swifcode } = call.body;
      const { wire_address, wire_remark } = call.body;
      // The wire fields are mapped to the names the other kinds use, so wire_swifcode ends up in
      // ifsc.
      bind(call, 'WIT', {
        id,
        username: wire_username,
        bank_name: wire_bankname,
        bank_card_no: wire_bankaccount,
        ifsc: wire_swifcode,
        address: wire_address,
        remark: wire_remark,
      });
    }),
    /** Known once the identity has been verified. */
    '/api/member/member_name_concat': forMember<typeof api.getMemberNameConcat>(({ member }) => ({
      name_concat: book.identityOf(member) === 'done' ? (member.nickname ?? '') : '',
    })),
  };
};
