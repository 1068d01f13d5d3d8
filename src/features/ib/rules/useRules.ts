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
import { Toast } from '@/core/toast';

import { loadRecords, useSavedValues } from '../pieces/savedValues';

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
    await new Promise((resolve) => setTimeout(resolve, PATIENCE));
    return (await commissionData(query)).data;
  }
}

/** By what rules an agent earns, one tab for each kind of trading server. */
export function useRules(memberId: Id) {
  const { t, i18n } = useTranslation('ibCustomer');
  const servers = useLoaded([i18n.language], commissionServerType);
  const named = (servers.data ?? []).filter(({ value }) => value);
  const tabs = [
    ...named.map(({ value, label }) => ({ key: String(value), title: label })),
    { key: '', title: t('accountManage.filters.all') },
  ];
  const [tab, setTab] = useState(0);

  const [search, setSearch] = useState({ type: 'rebate_rule' as RuleSearch, text: '' });
  /** What the list is searched for: it follows the field at the search key. */
  const [asked, setAsked] = useState(search);
  const query = {
    member_id: Number(memberId),
    ver: tabs[tab]?.key ?? '',
    title: asked.type === 'rebate_rule' ? asked.text.trim() : '',
  };
  /** Counts the changes of all rules at once, after which no loaded one holds. */
  const [edition, setEdition] = useState(0);
  const loaded = useLoaded(named.length > 0 ? [query, edition] : null, async ([query]) => ({
    data: await loadRecords(() => loadRules(query)),
  }));

  const { savedFor, save } = useSavedValues<CommissionRule, number>(ruleId);
  const rules = (loaded.data ?? []).map((rule) => ({
    ...rule,
    member_value: savedFor(rule) ?? rule.member_value,
  }));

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
    keep: save,
    startAgain: () => setEdition((edition) => edition + 1),
  };
}
