import type * as api from '../../../src/core/api/smartCopySignalsApi';
import type { Member } from '../../broker';
import { ALL_TIME, createRecord, type Period } from '../../copying/figures';
import { statusOf } from '../../copying/records';
import { DAY } from '../../market/clock';
import { forAnyone, forMember, pageOf, type Family } from '../../reply';
import { isListed } from '../../smartCopying/listing';
import { periodAt } from '../../smartCopying/periods';
import { uuidOf, type SmartSignal } from '../../smartCopying/records';
import { statisticsOf } from '../../smartCopying/statistics';
import { symbolsOf } from '../follow/charts';
import { avatarOf, periodOf, photoOf, seconds, versionOf } from '../follow/context';
import { DELAY } from '../follow/signals';

import { auditStatusOf, findSignal } from './context';
import { createFigures } from './figures';

/** The list of signals, and what each says of itself. */
export const createSmartSignalHandlers: Family = (services) => {
  const { book, smartCopying } = services;
  const { followersOf, standingOf, moneyOf } = createFigures(services);
  /** The latest first. */
  const viewed = new Map<Member, SmartSignal[]>();

  const rowOf = (signal: SmartSignal, period: Period, host?: string): api.SmartCopyListItem => {
    const record = createRecord(book, signal.account);
    const { profile, publisher, terms, account, createdAt } = signal;
    return {
      uuid: uuidOf(signal),
      pamm_name: profile.name,
      profile_photo: photoOf(signal, host),
      nickname: publisher.nickname,
      avatar: avatarOf(publisher, host),
      created_at: seconds(createdAt),
      total_earning_rate: record.rateIn(ALL_TIME),
      earning_days: record.curve(period).map(({ dateh, earning_rate }) => ({
        date: new Date(dateh * 1000).toISOString().slice(0, 10),
        earning_rate,
      })),
      max_drawdown: record.drawdownIn(ALL_TIME),
      performace_fee: terms.performace_fee,
      minimum_deposit: terms.minimum_deposit,
      currency_symbol: account.currency,
      total_copy_count: followersOf(signal).total_copy_count,
      is_recommend: signal.isRecommended ? 1 : 0,
    };
  };

  /** What the signals can be sorted by. */
  const FIGURES: Record<string, ((signal: SmartSignal) => number) | undefined> = {
    drawdown: ({ account }) => createRecord(book, account).drawdownIn(ALL_TIME),
    earning: ({ account }) => createRecord(book, account).rateIn(ALL_TIME),
    followers: (signal) => followersOf(signal).total_copy_count,
    performance: ({ terms }) => terms.performace_fee,
  };

  function sorted(signals: SmartSignal[], sort: string, member?: Member): SmartSignal[] {
    if (sort === 'recommend') return signals.filter(({ isRecommended }) => isRecommended);
    if (sort === 'view') {
      const seen = (member && viewed.get(member)) ?? [];
      return seen.filter((signal) => signals.includes(signal));
    }
    const [figure = '', way] = sort.split('_');
    const rank = FIGURES[figure];
    if (!rank) return signals;
    const ranks = new Map(signals.map((signal) => [signal, rank(signal)]));
    const side = way === 'desc' ? -1 : 1;
    return [...signals].sort((a, b) => side * (ranks.get(a)! - ranks.get(b)!));
  }

  function detailOf(signal: SmartSignal, host?: string): api.SmartCopySignal {
    const { account, profile, publisher, terms, createdAt } = signal;
    const record = createRecord(book, account);
    const deals = record.dealsIn(ALL_TIME);
    const { start, end } = periodAt(signal, Date.now());
    return {
      uuid: uuidOf(signal),
      id: signal.id,
      pamm_name: profile.name,
      name_trans: profile.translation?.name,
      description: profile.desc,
      description_trans: profile.translation?.desc,
      ai_trans_switch: profile.translation ? 1 : 0,
      profile_photo: photoOf(signal, host),
      nickname: publisher.nickname,
      avatar: avatarOf(publisher, host),
      created_at: seconds(createdAt),
      signal_audit_status: auditStatusOf(signal),
      is_overt: profile.isOvert ? 1 : 0,
      ...moneyOf(signal),
      leverage: account.leverage,
      invite_config: terms.inviteRates.map((value, index) => ({ level: index + 1, value })),
      period_start_timestamp: seconds(start),
      period_end_timestamp: seconds(end) - 1,
      period_type: terms.settlement.type,
      period_value: terms.settlement.value,
      total_earning_rate: record.rateIn(ALL_TIME),
      max_drawdown: record.drawdownIn(ALL_TIME),
      risk_level: record.riskIn({ start: Date.now() - 30 * DAY, end: Infinity }),
      ...statisticsOf(deals, createdAt),
      total_trade_symbol: symbolsOf(account, deals).map(({ symbol, percentage }) => ({
        symbol,
        percent: percentage,
      })),
      delayed_show: DELAY,
      delayed_show_open: DELAY,
      mt_server_ver: versionOf(account),
    };
  }

  return {
    '/api/follow1/store': forAnyone<typeof api.getQelCopyStore>(
      ({ member, body, headers: { host } }) => {
        const wanted = (body.keyword ?? '').toLowerCase();
        const found = smartCopying().signals.filter(
          (signal) =>
            signal.profile.isOvert &&
            statusOf(signal) === 9 &&
            isListed(standingOf(signal)) &&
            [signal.profile.name, signal.publisher.nickname, uuidOf(signal)].some((text) =>
              text?.toLowerCase().includes(wanted),
            ),
        );
        const month = { start: Date.now() - 30 * DAY, end: Date.now() };
        const period = body.start_time ? periodOf(body) : month;
        const rows = pageOf(sorted(found, body.sort, member), body.page, body.page_size);
        return { list: rows.map((signal) => rowOf(signal, period, host)) };
      },
    ),

    '/api/follow1/is_share_or_invite': forMember<typeof api.isQelShareOrInvite>(({ member }) =>
      smartCopying().copies.some(({ sharer, inviters }) => [sharer, ...inviters].includes(member))
        ? 1
        : 0,
    ),

    '/api/follow1/detail': forAnyone<typeof api.getQelCopyDetail>(
      ({ member, body, headers: { host } }) => {
        const signal = findSignal(smartCopying(), body.uuid);
        if (member) {
          const others = (viewed.get(member) ?? []).filter((one) => one !== signal);
          viewed.set(member, [signal, ...others]);
        }
        return detailOf(signal, host);
      },
    ),
  };
};
