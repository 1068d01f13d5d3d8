import type * as api from '../../../src/core/api/pammHoldingsApi';
import type { Account } from '../../book/records';
import type { Member } from '../../broker';
import { invitersOf } from '../../invitations';
import { isInvestment, type Application, type Holding } from '../../pamm/records';
import { forMember, Refusal, type Family } from '../../reply';

import { findProduct } from './context';

const DOCUMENTS = 'https://example.com/agreements';

/** Money into products, and back. */
export const createPammInvestmentHandlers: Family = ({ broker, book, pamm }) => {
  /** One that may pay and receive: the money of a managed one is not the member's alone. */
  function accountOf(
    member: Member,
    body: Pick<api.PammSubscription, 'wallet_type' | 'wallet_id'> & { server_id?: number | string },
  ): Account {
    if (body.wallet_type === 'wallet') return book.walletOf(member);
    const { wallet_id: loginid, server_id } = body;
    const account = book.findAccount(member, { loginid, server_id });
    if (!account.real || account.isArchived || account.account_type) {
      throw new Refusal(422, 'Please choose another account');
    }
    return account;
  }

  function findHolding(member: Member, id: unknown): Holding {
    const holding = pamm()
      .holdingsOf(member)
      .find((one) => one.id === Number(id) && !one.closedAt);
    if (!holding) throw new Refusal(404, 'There is no such investment');
    return holding;
  }

  function findWaiting(member: Member, id: unknown): Application {
    const found = pamm().applications.find(
      (one) => one.id === Number(id) && one.member === member && isInvestment(one),
    );
    if (found?.state !== 'waiting') throw new Refusal(422, 'This has been decided already');
    return found;
  }

  return {
    '/api/pamm/my_lpoa': forMember<typeof api.getMyPammLopa>(({ member, body }) => {
      const { signers, uuid } = findProduct(pamm(), body.uuid);
      return signers.has(member) ? { lpoa_url: `${DOCUMENTS}/${uuid}/signed.pdf` } : {};
    }),
    '/api/pamm/lpoa_model': forMember<typeof api.getAgreementTemplate>(() => ({
      lpoa_url: `${DOCUMENTS}/Limited%20Power%20of%20Attorney.pdf`,
    })),
    '/api/pamm/sign_lpoa': forMember<typeof api.signLpoa>(({ member, body }) => {
      findProduct(pamm(), body.uuid).signers.add(member);
    }),

    '/api/pamm/apply': forMember<typeof api.signPamm>(({ member, body }) => {
      broker.fundPasswords.check(member, body.fund_password);
      const product = findProduct(pamm(), body.pamm_uuid);
      const { amount } = body;
      if (!pamm().isOpen(product) || product.publisher === member) {
        throw new Refusal(422, 'You cannot invest in this product');
      }
      if (!product.signers.has(member)) {
        throw new Refusal(422, 'Please sign the power of attorney first');
      }
      if (!(amount > 0) || amount < product.terms.minimum_deposit) {
        throw new Refusal(422, 'The amount is below the minimum');
      }
      if (amount > pamm().roomIn(product)) {
        throw new Refusal(422, 'The product cannot take so much');
      }
      const sharer = broker.members.find(({ id }) => id === Number(body.invite_code));
      pamm().invest({
        product,
        member,
        account: accountOf(member, body),
        amount: book.rates.round(amount, product.account.currency),
        sharer: sharer === member ? undefined : sharer,
        inviters: invitersOf(broker.members, member),
      });
    }),

    '/api/pamm/cancel_apply': forMember<typeof api.cancelApplyPamm>(({ member, body }) => {
      const application = findWaiting(member, body.apply_id);
      pamm().decide(application, 'refused', 'Cancelled by the investor');
    }),

    '/api/pamm/redeem': forMember<typeof api.redeemPamm>(({ member, body }) => {
      broker.fundPasswords.check(member, body.fund_password);
      const holding = findHolding(member, body.copy_id);
      const { currency } = holding.product.account;
      const amount = body.is_all ? undefined : book.rates.round(body.amount, currency);
      pamm().redeem(holding, accountOf(member, body), amount);
    }),
  };
};
