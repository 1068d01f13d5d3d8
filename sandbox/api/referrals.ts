import type * as api from '../../src/core/api/memberReferralApi';
import type { Member } from '../broker';
import { DAY, serverTime, startOfServerDay } from '../market/clock';
import { createNetwork, formulaOf, sum, type Earning } from '../network';
import { forMember, pageOf, Refusal, type Family } from '../reply';

const seconds = (time: number): number => Math.floor(time / 1000);
const unixTime = (text: string | undefined): number => seconds(Date.parse(`${text}Z`));

const totalsOf = (earnings: Earning[]) => ({
  sale_commission: sum(earnings.map(({ amount }) => amount)),
  total_volume_nums: sum(earnings.map(({ deal }) => deal.lots)),
  total_usd_amount: sum(earnings.map(({ millions }) => millions)),
});

/** What the clients of members trade, and what that earns these. */
export const createReferralHandlers: Family = (services) => {
  const { broker, book } = services;
  const { members } = broker;
  const { broughtBy, levelsOf, earningsFrom, earningsOf } = createNetwork(services);

  const recordOf = (client: Member, level: number): api.ReferredClient => ({
    id: client.id,
    realname: client.realname ?? null,
    nickname: client.nickname ?? null,
    country: client.country ?? null,
    parent_user: { nickname: members.find(({ id }) => id === client.parent_id)?.nickname ?? null },
    ...totalsOf(earningsFrom(client, level)),
    kyc_status: book.identityOf(client) === 'done' ? 9 : 0,
    create_time: unixTime(client.create_time),
  });

  /** A member sees nobody but their own clients. */
  function findClient(member: Member, id: unknown): [client: Member, level: number] {
    for (const [index, clients] of levelsOf(member).entries()) {
      const client = clients.find((one) => one.id === Number(id));
      if (client) return [client, index + 1];
    }
    throw new Refusal(404, 'This is no client of yours');
  }

  return {
    '/api/member/get_invite_url_new': forMember<typeof api.getInviteUrlNew>(
      ({ member, headers }) => ({
        // The page that asks has the registration too; a phone finds it here.
        h5_urls: `${headers.origin ?? `http://${headers.host}`}/login/register?lang=en`,
        ...broker.invitations.linksOf(member),
      }),
    ),

    '/api/member/my_commission_total': forMember<typeof api.myCommissionTotal>(({ member }) => {
      const earnings = earningsOf(member);
      const earned = (start: number, end = Infinity): number =>
        sum(
          earnings
            .filter(({ deal }) => deal.closedAt >= start && deal.closedAt < end)
            .map(({ amount }) => amount),
        );
      const today = startOfServerDay(Date.now());
      const dayOfMonth = Number(serverTime(today).slice(8, 10));
      return {
        total: earned(0),
        dtotal: earned(today - DAY, today),
        mtotal: earned(today - (dayOfMonth - 1) * DAY),
        child_total: levelsOf(member).flat().length,
      };
    }),

    '/api/member/get_customer_bylevel': forMember<typeof api.getCustomerBylevel>(
      ({ member, body }) => {
        const wanted = body.unique_identifier.toLowerCase();
        const clients = (levelsOf(member)[body.level - 1] ?? []).filter((client) =>
          [client.id, client.realname, client.nickname, client.email].some((text) =>
            String(text ?? '')
              .toLowerCase()
              .includes(wanted),
          ),
        );
        const month = serverTime(Date.now()).slice(0, 7);
        return {
          list: pageOf(clients, body.page, body.page_size).map((one) => recordOf(one, body.level)),
          total: clients.length,
          month_total_number: clients.filter(({ create_time }) => create_time?.startsWith(month))
            .length,
        };
      },
    ),

    '/api/member/get_customer_info': forMember<typeof api.getCustomerInfo>(({ member, body }) => {
      const [client, level] = findClient(member, body.sub_member_id);
      return { ...recordOf(client, level), level, total_number: broughtBy([client]).length };
    }),

    '/api/member/day_commission': forMember<typeof api.getDayCommission>(({ member, body }) => {
      const end = (body.end_time + 1) * 1000;
      const days = new Map<number, Earning[]>();
      for (const earning of earningsFrom(...findClient(member, body.sub_member_id))) {
        const daysAgo = Math.floor((end - 1 - earning.deal.closedAt) / DAY);
        days.set(daysAgo, [...(days.get(daysAgo) ?? []), earning]);
      }
      const list = [...days].map(([daysAgo, earnings]) => ({
        id: earnings[0]!.deal.id,
        // Noon: an hour more or less in spring and autumn leaves it in its day.
        day: seconds(end - (daysAgo + 0.5) * DAY),
        ...totalsOf(earnings),
      }));
      return { list: pageOf(list, body.page, body.page_size) };
    }),

    '/api/member/day_commission_list': forMember<typeof api.getDayCommissionList>(
      ({ member, body }) => {
        const [client, level] = findClient(member, body.sub_member_id);
        const records = earningsFrom(client, level).filter(({ deal }) => {
          const time = seconds(deal.closedAt);
          return time >= body.commission_start_time && time <= body.commission_end_time;
        });
        return {
          list: pageOf(records, body.page, body.page_size).map(({ deal, amount, millions }) => ({
            id: deal.id,
            ticket: deal.position,
            commission_time: seconds(deal.closedAt),
            amount,
            symbol: deal.symbol,
            trade_volume: deal.lots,
            trade_usd_amount: millions,
            mt_trade: {
              cmd: deal.cmd,
              price: deal.openPrice,
              price_position: deal.closePrice,
              time_position: seconds(deal.openedAt),
            },
            close_time: serverTime(deal.closedAt),
            level_name: member.userType === 'agent' && level === 1 ? 1 : 2,
            formula: formulaOf({ deal, level }),
            status: 1,
            memo: '',
          })),
          total: records.length,
        };
      },
    ),
  };
};
