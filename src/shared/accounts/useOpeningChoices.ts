import { useState } from 'react';

import type { PickerOption, PickerValue } from '@/components/forms/picker/options';
import { useLoaded, type Loaded } from '@/components/lists/useLoaded';
import {
  getAccountCurrency,
  getAccountType,
  getLeverage,
  getOpenMtGroupList,
  getSafetyGuaranteeTipInfo,
  serverlist,
  type TradeServer,
} from '@/core/api/accountApi';
import type { SafetyTipInfo } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { ACCOUNT_TAB, type AccountTab } from './accountSheets';
import { isFirstDepositDue } from './firstDeposit';

const { REAL, DEMO } = ACCOUNT_TAB;

export type Question = 'server' | 'type' | 'currency' | 'group' | 'leverage';

/** A question of the form and its answer. */
export interface Choice<Option extends PickerOption = PickerOption> {
  options: readonly Option[];
  /** What the member has picked, else the preset; nothing while there are no options. */
  chosen: Option | undefined;
  status: Loaded<unknown>['status'];
  reload: () => void;
  pick: (option: Option) => void;
}

/** The servers on which an account can be opened from a tab of the account list. */
export function offeredServers(
  servers: readonly TradeServer[],
  tab: AccountTab,
  tip?: SafetyTipInfo | null,
): TradeServer[] {
  const isOffered = (real: number) => {
    if (tab === REAL) return real !== 0;
    return real !== 1 || (tab !== DEMO && !isFirstDepositDue(tip));
  };
  return servers.filter(({ real }) => isOffered(Number(real)));
}

async function loadServers([tab]: readonly [AccountTab]) {
  const isMixed = tab !== REAL && tab !== DEMO;
  const tip = isMixed ? (await getSafetyGuaranteeTipInfo()).data : undefined;
  const { data } = await serverlist();
  return { data: { servers: offeredServers(data, tab, tip), tip } };
}

/** Options that are called what they are. */
export const toOptions = <Value extends PickerValue>(values: readonly Value[] = []) =>
  [...new Set(values)].map((value) => ({ label: String(value), value }));

export function toChoice<Option extends PickerOption>(
  { status, reload }: Loaded<unknown>,
  options: readonly Option[],
  picked: PickerValue | undefined,
  pick: (value: Option['value']) => void,
  preset = options[0],
): Choice<Option> {
  return {
    options,
    chosen: options.find(({ value }) => value === picked) ?? preset,
    status,
    reload,
    pick: ({ value }) => pick(value),
  };
}

/**
 * What a new account can be. The answers to one question depend on the ones before: whoever picks
 * another server or type is asked the rest anew, and what has not come for these is not chosen.
 */
export function useOpeningChoices(tab: AccountTab) {
  const [picks, setPicks] = useState<{
    server?: number;
    type?: string;
    group?: string;
    leverage?: string;
    currency?: string;
  }>({});

  const servers = useLoaded([tab], loadServers);
  const offered = (servers.data?.servers ?? []).map((server) => ({
    ...server,
    label: server.mt_name,
    value: server.id,
  }));
  const server = toChoice(
    servers,
    offered,
    picks.server,
    (server) => setPicks({ server }),
    offered.find(({ default_open_svr }) => Number(default_open_svr) === 1),
  );
  const server_id = server.chosen?.id;

  const types = useLoaded(server_id === undefined ? null : [server_id], ([server_id]) =>
    getAccountType({ server_id }),
  );
  const type = toChoice(types, toOptions(types.data), picks.type, (type) =>
    setPicks(({ server }) => ({ server, type })),
  );
  const account_type = type.chosen?.value;

  const query =
    server_id === undefined || account_type === undefined
      ? null
      : ([account_type, server_id] as const);
  const groups = useLoaded(query, ([account_type, server_id]) =>
    getOpenMtGroupList({ account_type, server_id }),
  );
  const group = toChoice(
    groups,
    (groups.data ?? []).map(({ tag, invent_code }) => ({ label: tag, value: invent_code })),
    picks.group,
    (group) => setPicks(({ currency: _, ...earlier }) => ({ ...earlier, group })),
  );

  const leverages = useLoaded(query, ([account_type, server_id]) =>
    getLeverage({ account_type, server_id }),
  );
  const leverage = toChoice(leverages, toOptions(leverages.data), picks.leverage, (leverage) =>
    setPicks((picks) => ({ ...picks, leverage })),
  );

  const parentId = useAppSelector(selectUserInfo)?.parent_id;
  /** Partners invite into groups; others are not asked. */
  const hasGroups = tab !== DEMO && Number(server.chosen?.real) === 1 && Number(parentId) > 0;
  const isGroupKnown = groups.data !== undefined || (groups.status === 'failed' && !hasGroups);
  const currencies = useLoaded(
    query && isGroupKnown ? [...query, group.chosen?.value ?? ''] : null,
    ([account_type, server_id, invent_code]) =>
      getAccountCurrency({ account_type, server_id, invent_code }),
  );
  const currency = toChoice(currencies, toOptions(currencies.data), picks.currency, (currency) =>
    setPicks((picks) => ({ ...picks, currency })),
  );

  return {
    choices: { server, type, currency, group, leverage },
    hasGroups,
    isGroupNeeded: hasGroups && Number(servers.data?.tip?.first_pay_time) > 0,
  };
}
