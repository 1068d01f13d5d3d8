import type { IncomingHttpHeaders } from 'node:http';

import { Decimal } from 'decimal.js';

import type { FollowApi } from '../../../src/core/api/followApi';
import type { CopySignalDetail, SignalShareData } from '../../../src/core/api/followSignalsApi';
import { FREE_DAYS } from '../../copying/fees';
import { ALL_TIME, createRecord, type Period } from '../../copying/figures';
import { copyStatusOf, statusOf, type Signal } from '../../copying/records';
import { DAY } from '../../market/clock';
import { forAnyone, forMember, pageOf, type Services } from '../../reply';

import {
  avatarOf,
  findSignal,
  periodOf,
  photoOf,
  seconds,
  versionOf,
  type FollowHandlers,
} from './context';

/** Hours until others see what a signal has opened or closed. */
export const DELAY = 1;

/** What a poster says of something that can be copied. */
export function posterOf(
  { book, market }: Pick<Services, 'book' | 'market'>,
  { profile, publisher, account }: Pick<Signal, 'profile' | 'publisher' | 'account'>,
  period: Period,
  headers: IncomingHttpHeaders,
): SignalShareData {
  const record = createRecord(book, account);
  return {
    name: profile.name,
    code: publisher.id,
    nickname: publisher.nickname,
    currency: account.currency,
    total_profit: record.profitIn(period),
    max_drawdown: record.drawdownIn(period),
    balance_equity: market.figuresOf(account).EQUITY,
    earning_rate: record.rateIn(period),
    risk_level: record.riskIn(period),
    // The page that asks shows signals too; a phone finds them here.
    web_urls: [`${headers.origin ?? `http://${headers.host}`}/`],
  };
}

/** The list of signals, and what each says of itself. */
export const createSignalHandlers: FollowHandlers = ({ book, market, copying }, family) => {
  const recordOf = (signal: Signal) => createRecord(book, signal.account);

  function followersOf(signal: Signal) {
    const copies = copying().copies.filter((copy) => copy.signal === signal);
    return {
      copy_count: copies.length,
      copy_count_ing: copies.filter((copy) => copyStatusOf(copy) === 1).length,
      follow_profit_amount: Decimal.sum(0, ...copies.map(copying().earnedBy)).toNumber(),
    };
  }

  const rowOf = (signal: Signal, period: Period, host?: string) => {
    const record = recordOf(signal);
    return {
      signal_id: signal.id,
      signal_name: signal.profile.name,
      apply_image: photoOf(signal, host),
      avatar: avatarOf(signal.publisher, host),
      nickname: signal.publisher.nickname,
      ...followersOf(signal),
      earning_rate: record.rateIn(ALL_TIME),
      earning_days: record.curve(period),
      max_drawdown: record.drawdownIn(ALL_TIME),
      currency: 'USD',
      is_recommand: signal.isRecommended ? 1 : 0,
    };
  };

  /** The best one first. */
  const ORDERS: Record<string, ((signal: Signal) => number) | undefined> = {
    earning_amount: (signal) => -recordOf(signal).rateIn(ALL_TIME),
    max_drawdown: (signal) => recordOf(signal).drawdownIn(ALL_TIME),
    fee: ({ terms }) => Number(terms.fee) + terms.profit_fee,
  };

  function sorted(signals: Signal[], type = ''): Signal[] {
    const rank = ORDERS[type];
    if (!rank) return signals;
    const ranks = new Map(signals.map((signal) => [signal, rank(signal)]));
    return [...signals].sort((a, b) => ranks.get(a)! - ranks.get(b)!);
  }

  /** The settlement cycle is the calendar month. */
  function cycle(): string {
    const now = new Date();
    const month = (ahead: number) =>
      seconds(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() + ahead));
    return `${month(0)}-${month(1) - 1}`;
  }

  function detailOf(signal: Signal, host?: string): CopySignalDetail {
    const { account, profile, publisher, terms, createdAt } = signal;
    const record = recordOf(signal);
    const joined = Math.max(1, Math.ceil((Date.now() - createdAt) / DAY));
    const trades = record.dealsIn(ALL_TIME).length;
    const { share1_value: _1, share2_value: _2, inviteRates: _3, ...prices } = terms;
    return {
      signal_id: signal.id,
      signal_name: profile.name,
      name_trans: profile.translation?.name,
      description: profile.desc,
      description_trans: profile.translation?.desc,
      ai_trans_switch: profile.translation ? 1 : 0,
      nickname: publisher.nickname,
      remark: publisher.remark ?? undefined,
      apply_image: photoOf(signal, host),
      avatar: avatarOf(publisher, host),
      member_id: publisher.id,
      currency: account.currency,
      earning_rate: record.rateIn(ALL_TIME),
      max_drawdown: record.drawdownIn(ALL_TIME),
      signal_profit_amount: record.profitIn(ALL_TIME).toFixed(2),
      signal_equity: market.figuresOf(account).EQUITY,
      ...followersOf(signal),
      total_trade_nums: trades,
      ...prices,
      period: cycle(),
      balance_leverage: account.leverage,
      join_days: joined,
      trade_nums_day: trades / joined,
      status: statusOf(signal),
      delayed_show_open: DELAY,
      delayed_show: DELAY,
      mt_server_ver: versionOf(account),
      is_local: account.kind === 'external' ? 0 : 1,
    };
  }

  return {
    [`/api/${family}/is_share_or_invite`]: forMember<FollowApi['isShareOrInvite']>(({ member }) => {
      const isTheirs = copying().copies.some(
        ({ signal, sharer, inviters }) =>
          signal.family === family && [sharer, ...inviters].includes(member),
      );
      return isTheirs ? 1 : 0;
    }),

    [`/api/comm/${family}_config`]: forAnyone<FollowApi['getFollowConfig']>(() => ({
      free_days: FREE_DAYS,
    })),

    [`/api/${family}/index_data`]: forAnyone<FollowApi['getPlatformCopyIndexData']>(
      ({ body, headers: { host } }) => {
        const wanted = (body.keyword ?? '').toLowerCase();
        const found = copying().signals.filter(
          (signal) =>
            signal.family === family &&
            signal.isOvert &&
            statusOf(signal) === 9 &&
            (!body.is_recommand || signal.isRecommended) &&
            [signal.profile.name, signal.publisher.nickname, signal.id].some((text) =>
              String(text).toLowerCase().includes(wanted),
            ),
        );
        const page = pageOf(sorted(found, body.type), body.page, body.page_size);
        return { list: page.map((signal) => rowOf(signal, periodOf(body), host)) };
      },
    ),

    [`/api/${family}/detail`]: forAnyone<FollowApi['getQelCopyDetail']>(
      ({ member, body, headers: { host } }) => {
        const signal = findSignal(copying(), body.signal_id);
        const mayFollow = statusOf(signal) === 9 && signal.publisher !== member;
        return { ...detailOf(signal, host), m_status: mayFollow ? 1 : 0 };
      },
    ),

    [`/api/${family}/invite_url`]: forMember<FollowApi['getInviteLinkInfo']>(
      ({ body, headers }) => {
        const signal = findSignal(copying(), body.signal_id);
        return posterOf({ book, market }, signal, periodOf(body), headers);
      },
    ),
  };
};
