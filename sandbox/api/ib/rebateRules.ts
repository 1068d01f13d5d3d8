import { Decimal } from 'decimal.js';

import type * as api from '../../../src/core/api/ibRebateRulesApi';
import { SERVERS, type TradeServer } from '../../book/servers';
import { createNetwork } from '../../network';
import { forMember, Refusal, type Family } from '../../reply';

import { holds, personOf } from './people';

/** What a broker earns for each lot, in pips or dollars, by kind of symbol. Each server counts its own rules. */
const RULES: [type: string, title: string, comm_type: string, rebate: number][] = [
  ['Forex', 'Currencies', 'POINT', 1.2],
  ['Metals', 'Gold and silver', 'USD', 12],
  ['Energies', 'Oil and gas', 'USD', 8],
  ['Indices', 'Indices', 'USD', 4],
  ['Crypto', 'Cryptocurrencies', 'USD', 10],
];

/** An agent's part of it as long as nobody has set another, in percent. */
const USUAL_PART = 60;

/** What some agents get on top, for currencies. */
const EXTRA = 0.2;

const LIVE_SERVERS = SERVERS.filter(({ real }) => real);
const versionOf = ({ mt_type }: TradeServer): string => mt_type.slice(2);

const partOf = (rebate: api.CommissionRule['ib_value'], percent: number): number =>
  new Decimal(rebate).times(percent).div(100).toDecimalPlaces(2).toNumber();

/** What agents get of a broker's rebates. */
export const createIbRebateRuleHandlers: Family = (services) => {
  const { market } = services;
  const network = createNetwork(services);
  const rebates = new Map<string, number>();
  const keyOf = ({ member_id, server_id, rule_id }: api.CommissionRule) =>
    `${member_id}/${server_id}/${rule_id}`;

  const symbolsOf = (type: string): string[] =>
    [...market.instruments.values()].filter((one) => one.type === type).map(({ symbol }) => symbol);

  const rulesFor = (member_id: number): api.CommissionRule[] =>
    LIVE_SERVERS.flatMap((server) =>
      RULES.map(([type, title, comm_type, ib_value], index) => {
        const rule: api.CommissionRule = {
          rule_id: index + 1,
          title: `${title} (${server.title})`,
          symbol_title: symbolsOf(type),
          ib_value,
          member_value: partOf(ib_value, USUAL_PART),
          extra_commission_value: index === 0 && member_id % 2 ? EXTRA : 0,
          comm_type,
          member_id,
          server_id: server.id,
        };
        return { ...rule, member_value: rebates.get(keyOf(rule)) ?? rule.member_value };
      }),
    );

  return {
    '/api/v2/agent/commission_config_server': forMember<typeof api.commissionServerType>(() =>
      LIVE_SERVERS.map((server) => ({ value: versionOf(server), label: server.mt_type })),
    ),
    '/api/v2/agent/commission_config': forMember<typeof api.commissionData>(({ member, body }) => {
      const servers = LIVE_SERVERS.filter((one) => !body.ver || versionOf(one) === body.ver);
      return rulesFor(personOf(network, member, body.member_id).client.id).filter(
        ({ server_id, title }) =>
          servers.some(({ id }) => id === server_id) && holds(title, body.title),
      );
    }),
    '/api/v2/agent/set_commission': forMember<typeof api.setCommission>(({ member, body }) => {
      const rules = rulesFor(personOf(network, member, body.member_id).client.id);
      const changes = body.params.map(({ rule_id, value }) => {
        const rule = rules.find(
          (one) =>
            one.server_id === Number(body.server_id) && String(one.rule_id) === String(rule_id),
        );
        if (!rule) throw new Refusal(404, 'There is no such rule');
        if (!(value >= 0 && value <= Number(rule.ib_value))) {
          throw new Refusal(422, `Please enter rebates from 0 to ${rule.ib_value}`);
        }
        return { rule, value };
      });
      for (const { rule, value } of changes) rebates.set(keyOf(rule), value);
    }),
    '/api/v2/agent/set_commission_multi': forMember<typeof api.setCommissionMulti>(
      ({ member, body }) => {
        const { client } = personOf(network, member, body.member_id);
        if (!(body.proportion >= 1 && body.proportion <= 100)) {
          throw new Refusal(422, 'Please enter a value between 1 and 100');
        }
        for (const rule of rulesFor(client.id)) {
          rebates.set(keyOf(rule), partOf(rule.ib_value, body.proportion));
        }
      },
    ),
  };
};
