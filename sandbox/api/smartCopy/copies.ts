import type * as assetsApi from '../../../src/core/api/assetsApi';
import type { ProfitShareRecord } from '../../../src/core/api/profitShareRecord';
import type * as api from '../../../src/core/api/smartCopyCopiesApi';
import type { Member } from '../../broker';
import { statusOf } from '../../copying/records';
import { invitersOf } from '../../invitations';
import { forMember, pageOf, Refusal, type Family } from '../../reply';
import { MINIMUM_EQUITY } from '../../smartCopying/listing';
import { copyStatusOf, uuidOf, type Settlement, type SmartCopy } from '../../smartCopying/records';
import { copiedBy } from '../assets';
import { isWithin, periodOf, photoOf, seconds } from '../follow/context';

import { findCopy, findSignal, latestCopy } from './context';
import { createFigures, sum } from './figures';

/** What all lists say of a settlement. */
export function settlementRecord(settlement: Settlement): ProfitShareRecord {
  const { copy, period, equity, highest, profit, fee } = settlement;
  return {
    id: settlement.id,
    copy_id: copy.id,
    settle_period: `${seconds(period.start)}-${seconds(period.end - 1)}`,
    calculate_time: seconds(period.end),
    settle_time: seconds(period.end),
    currency: copy.account.currency,
    copy_equity: highest.toFixed(2),
    copy_settle_equity: equity.toFixed(2),
    copy_max_profit: (equity - highest).toFixed(2),
    copy_profit: profit.toFixed(2),
    copy_earn: (profit - fee).toFixed(2),
    performace_fee: fee.toFixed(2),
  };
}

/** What members copy with the money of their wallet. */
export const createSmartCopyHandlers: Family = (services) => {
  const { broker, book, market, smartCopying } = services;
  const { resultOf, settlementsOf, standingOf } = createFigures(services);

  const copiesOf = (member: Member): SmartCopy[] =>
    smartCopying()
      .copies.filter((copy) => copy.member === member)
      .sort((a, b) => b.createdAt - a.createdAt);

  function recordOf(copy: SmartCopy, host?: string): api.SmartCopySubscription {
    const { id, signal, account, createdAt, closedAt = 0, returnedAt = 0 } = copy;
    const { invested, profit, fee, earned } = resultOf(copy);
    return {
      id,
      uuid: uuidOf(signal),
      strategy_name: signal.profile.name,
      profile_photo: photoOf(signal, host),
      m_status: copyStatusOf(copy),
      currency_symbol: account.currency,
      balance: sum([book.balanceOf(account), smartCopying().returningFrom(copy)]),
      total_investment: invested.toFixed(2),
      total_profit: profit.toFixed(2),
      total_performace_fee: fee.toFixed(2),
      total_earned_fee: earned.toFixed(2),
      earned_rate: Number(((earned / invested) * 100).toFixed(2)),
      created_at: seconds(createdAt),
      closed_at: seconds(closedAt),
      closed_done_at: seconds(returnedAt),
    };
  }

  /** The member's running copy of a signal, which requests name by the signal alone. */
  function runningCopy(member: Member, uuid: unknown): SmartCopy {
    const copy = smartCopying().runningOf(member, findSignal(smartCopying(), uuid));
    if (!copy) throw new Refusal(422, 'You do not copy this signal');
    return copy;
  }

  return {
    '/api/follow1/apply': forMember<typeof api.startQelCopy>(({ member, body }) => {
      broker.fundPasswords.check(member, body.fund_password);
      const signal = findSignal(smartCopying(), body.uuid);
      const isOpen = statusOf(signal) === 9 && standingOf(signal).equity >= MINIMUM_EQUITY;
      if (!isOpen || signal.publisher === member) {
        throw new Refusal(422, 'This signal cannot be copied');
      }
      if (smartCopying().runningOf(member, signal)) {
        throw new Refusal(422, 'You copy this signal already');
      }
      const sharer = broker.members.find(({ id }) => id === Number(body.invite_code));
      smartCopying().apply(
        {
          signal,
          member,
          sharer: sharer === member ? undefined : sharer,
          inviters: invitersOf(broker.members, member),
        },
        body.amount,
      );
    }),

    '/api/v2/follow1/add_money': forMember<typeof api.addQelCopyMoney>(({ member, body }) => {
      broker.fundPasswords.check(member, body.fund_password);
      const copy = findCopy(smartCopying(), member, body.copy_id);
      if (copyStatusOf(copy) !== 1) throw new Refusal(422, 'This copy has ended');
      smartCopying().addMoney(copy, body.amount);
    }),

    '/api/follow1/cancel': forMember<typeof api.stopQelCopy>(({ member, body }) => {
      broker.fundPasswords.check(member, body.fund_password);
      const dollars = smartCopying().stop(runningCopy(member, body.uuid));
      return { return_amount: dollars.toFixed(2) };
    }),

    '/api/follow1/my_sub_copy_status': forMember<typeof api.getMyQelCopyStatus>(
      ({ member, body }) => {
        const copy = latestCopy(smartCopying(), member, body.uuid);
        return { m_status: copy && copyStatusOf(copy) };
      },
    ),

    '/api/follow1/my_sub_status_count': forMember<typeof api.getMyQelCopyCounts>(({ member }) => {
      const count = (status: api.SmartCopyStatus): number =>
        copiesOf(member).filter((copy) => copyStatusOf(copy) === status).length;
      return { count_status_1: count(1), count_status_2: count(2), count_status_3: count(3) };
    }),

    '/api/follow1/my_sub_list': forMember<typeof api.getMyQelCopies>(
      ({ member, body, headers: { host } }) => {
        const found = copiesOf(member).filter((copy) => copyStatusOf(copy) === body.m_status);
        return {
          list: pageOf(found, body.page, body.page_size).map((copy) => recordOf(copy, host)),
        };
      },
    ),

    '/api/follow1/copy_detail': forMember<typeof api.getMyQelCopy>(
      ({ member, body, headers: { host } }) => {
        const copy = findCopy(smartCopying(), member, body.copy_id);
        const { m_status, ...record } = recordOf(copy, host);
        const { EQUITY } = market.figuresOf(copy.account);
        const equity_c = sum([EQUITY, smartCopying().returningFrom(copy)]);
        return { ...record, status: m_status, equity_c };
      },
    ),

    '/api/follow1/my_sub_share_list': forMember<typeof api.getMyQelCopySettlements>(
      ({ member, body }) => {
        const copy = findCopy(smartCopying(), member, body.copy_id);
        const found = settlementsOf([copy])
          .filter(({ period }) => isWithin(periodOf(body), period.end))
          .reverse();
        return {
          list: pageOf(found, body.page, body.page_size).map(settlementRecord),
          summary: {
            copy_earn: sum(found.map(({ profit, fee }) => profit - fee)),
            performace_fee: sum(found.map(({ fee }) => fee)),
          },
        };
      },
    ),

    '/api/exchange/new_my_account': forMember<typeof assetsApi.getMainAccount>(({ member }) => {
      const total = book.balanceOf(book.walletOf(member));
      const text = total.toLocaleString('en', { style: 'currency', currency: 'USD' });
      return { main_account: { total: text } };
    }),

    '/api/report/my_wallet_equity_report': forMember<typeof assetsApi.getMyWalletEquityReport>(
      ({ member }) => {
        const wallet = book.balanceOf(book.walletOf(member));
        const copied = copiedBy(book, market, member);
        return {
          total_amount: sum([wallet, copied]),
          total_equity_usd: copied.toFixed(2),
          wallet_amount: wallet.toFixed(2),
        };
      },
    ),
  };
};
