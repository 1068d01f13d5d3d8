import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import {
  commissionData,
  commissionServerType,
  type CommissionRule,
} from '@/core/api/ibRebateRulesApi';
import type { Id } from '@/core/api/shapes';
import { isEnvelope } from '@/core/http/envelope';

import { filterCommissionRulesByTradeType, isSameRule } from './ruleTexts';

export type RuleSearch = 'rebate_rule' | 'trade_type';

/** The server reckons the rules anew, which takes it a moment. */
const BUSY = 10808;
const PATIENCE = 400;

type RuleQuery = Parameters<typeof commissionData>[0];

async function loadRules(query: RuleQuery) {
  try {
    return await commissionData(query);
  } catch (failure) {
    if (!isEnvelope(failure) || failure.code !== BUSY) throw failure;
    await new Promise((resolve) => setTimeout(resolve, PATIENCE));
    return commissionData(query);
  }
}

/** By what rules an agent earns, one tab for each kind of trading server. */
export function useRules(memberId: Id) {
  const { t } = useTranslation('ibCustomer');
  const member_id = Number(memberId);
  const servers = useLoaded([], commissionServerType);
  const named = (servers.data ?? []).filter(({ value }) => value);
  const tabs = [
    ...named.map(({ value, label }) => ({ key: String(value), title: label })),
    { key: '', title: t('accountManage.filters.all') },
  ];
  const [tab, setTab] = useState(0);

  const [search, setSearch] = useState({ type: 'rebate_rule' as RuleSearch, text: '' });
  /** What the list is searched for: it follows the field at the search key. */
  const [asked, setAsked] = useState(search);
  const title = asked.type === 'rebate_rule' ? asked.text.trim() : '';
  const isReady = named.length > 0 && member_id > 0;
  const loaded = useLoaded(
    isReady ? [{ member_id, ver: tabs[tab]!.key, title }] : null,
    ([query]) => loadRules(query),
  );

  /** What was saved since these rules came lies over them. */
  const [saved, setSaved] = useState<{ over?: unknown; rules: readonly CommissionRule[] }>({
    rules: [],
  });
  const newer = saved.over === loaded.data ? saved.rules : [];
  const rules = (loaded.data ?? []).map(
    (rule) => newer.find((one) => isSameRule(one, rule)) ?? rule,
  );

  return {
    servers,
    tabs: named.length > 0 ? tabs : [],
    tab,
    setTab,
    loaded,
    rules:
      asked.type === 'trade_type' ? filterCommissionRulesByTradeType(rules, asked.text) : rules,
    search,
    /** Another kind of search starts empty, as an emptied field shows everything again. */
    changeSearch(type: RuleSearch, text: string) {
      setSearch({ type, text });
      if (!text.trim()) setAsked({ type, text });
    },
    ask: () => setAsked(search),
    keep: (rule: CommissionRule, member_value: number) =>
      setSaved({
        over: loaded.data,
        rules: [{ ...rule, member_value }, ...newer.filter((one) => !isSameRule(one, rule))],
      }),
  };
}
