import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import { useSearch } from '@/components/lists/useSearchedList';
import {
  commissionData,
  commissionServerType,
  type CommissionRule,
} from '@/core/api/ibRebateRulesApi';
import type { Id } from '@/core/api/shapes';
import { toExactText } from '@/core/format/searchText';
import { isEnvelope } from '@/core/http/envelope';
import { createObservable, useObservable } from '@/core/observable';
import { pause } from '@/core/pause';
import { Toast } from '@/core/toast';

import { createSavedValues, loadRecords } from '../pieces/savedValues';

import { filterCommissionRulesByTradeType, ruleId } from './ruleTexts';

export type RuleSearch = 'rebate_rule' | 'trade_type';

/** The server reckons the rules anew, which takes it a moment. */
const BUSY = 10808;
const PATIENCE = 400;

async function loadRules(query: Parameters<typeof commissionData>[0]) {
  if (!(query.member_id > 0)) {
    Toast.error('member_id is invalid');
    throw new Error('Nobody has this number');
  }
  try {
    return (await commissionData(query)).data;
  } catch (failure) {
    if (!isEnvelope(failure) || failure.code !== BUSY) throw failure;
    await pause(PATIENCE);
    return (await commissionData(query)).data;
  }
}

const useSavedRebates = createSavedValues<CommissionRule, number>(ruleId);

/** Counts the changes of all rules at once, after which no loaded one holds on any screen. */
const editions = createObservable(0);

/** By what rules an agent earns, one tab for each kind of trading server. */
export function useRules(memberId: Id) {
  const { t, i18n } = useTranslation('ibCustomer');
  const servers = useLoaded([i18n.language], commissionServerType);
  const hasServers = Boolean(servers.data?.some(({ value }) => value));
  const named = (servers.data ?? []).filter(({ value, label }) => value || label);
  const tabs = named.map(({ value, label }, place) => ({
    key: String(place),
    title: label || value,
    ver: value,
  }));
  tabs.push({ key: '', title: t('accountManage.filters.all'), ver: '' });
  const [tab, setTab] = useState(0);

  const [search, setSearch] = useState({ type: 'rebate_rule' as RuleSearch, text: '' });
  const { shown, begin } = useSearch({
    query: { member_id: Number(memberId), ver: tabs[tab]?.ver ?? '' },
    search,
  });
  const { search: asked, ...source } = shown;
  const query = {
    ...source,
    title: asked.type === 'rebate_rule' ? toExactText(asked.text) : '',
  };
  const edition = useObservable(editions);
  const loaded = useLoaded(hasServers ? [query, edition] : null, async ([query]) => ({
    data: await loadRecords(() => loadRules(query)),
  }));

  const { savedFor, save } = useSavedRebates();
  const rules = (loaded.data ?? []).map((rule) => ({
    ...rule,
    member_value: savedFor(rule) ?? rule.member_value,
  }));

  return {
    servers,
    /** Without one there is nothing to search. */
    hasServers,
    tabs: servers.data ? tabs : [],
    tab,
    setTab,
    loaded: { ...loaded, reload: () => void begin(loaded.reload) },
    rules:
      asked.type === 'trade_type' ? filterCommissionRulesByTradeType(rules, asked.text) : rules,
    search,
    /** An emptied field shows everything again at once; other texts wait for the search key. */
    changeSearch(type: RuleSearch, text: string) {
      const next = { type, text };
      setSearch(next);
      if (!text.trim()) void begin(loaded.refresh, next);
    },
    ask: () => void begin(loaded.refresh),
    keep: save,
    startAgain() {
      editions.set(editions.get() + 1);
      void begin();
    },
  };
}
