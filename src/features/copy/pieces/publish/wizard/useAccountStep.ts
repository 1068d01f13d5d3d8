import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { getSupportCurrencyList } from '@/core/api/pammApi';
import type { Id } from '@/core/api/shapes';
import { toChoice, toOptions } from '@/shared/accounts/useOpeningChoices';

interface Server {
  id: Id;
  name: string;
}

/** Where a product runs: on an account that is opened with it. */
export interface NewAccount {
  mt_server_id: number;
  account_type: string;
  max_leverage: number;
  currency_symbol: string;
}

export interface AccountSources {
  getServers: () => Promise<{ data: readonly Server[] }>;
  getAccountChoices: (params: { server_id: number }) => Promise<{
    data: { account_type_list?: string[]; leverage_list?: string[] } | null;
  }>;
  /** "9" for own-platform signals, "10" for PAMM. */
  product: '9' | '10';
  /** With which currency a type of account begins; any other type keeps the one before. */
  currencyOf?: (type: string, offered: readonly string[]) => string | undefined;
}

interface Picks {
  server?: string;
  type?: string;
  leverage?: string;
  currency?: string;
}

/** Which account a new product gets. Whoever picks another server is asked the rest anew. */
export function useAccountStep({
  getServers,
  getAccountChoices,
  product,
  currencyOf,
}: AccountSources) {
  const [picks, setPicks] = useState<Picks>({});

  const servers = useLoaded([], getServers);
  const server = toChoice(
    servers,
    (servers.data ?? []).map(({ id, name }) => ({ label: name, value: String(id) })),
    picks.server,
    (server) => setPicks({ server }),
  );
  const server_id = server.chosen && Number(server.chosen.value);

  const choices = useLoaded(server_id === undefined ? null : [server_id], ([server_id]) =>
    getAccountChoices({ server_id }),
  );
  const type = toChoice(choices, toOptions(choices.data?.account_type_list), picks.type, (type) =>
    setPicks((picks) => ({
      ...picks,
      type,
      currency: currencyOf?.(type, []) ? undefined : currency.chosen?.value,
    })),
  );
  const leverage = toChoice(
    choices,
    toOptions(choices.data?.leverage_list),
    picks.leverage,
    (leverage) => setPicks((picks) => ({ ...picks, leverage })),
  );
  const account_type = type.chosen?.value;

  const currencies = useLoaded(
    server_id === undefined || account_type === undefined ? null : [server_id, account_type],
    ([server_id, account_type]) =>
      getSupportCurrencyList({ server_id, account_type, type: product }),
  );
  const offered = currencies.data ?? [];
  const preset = account_type && currencies.data && currencyOf?.(account_type, offered);
  const currencyOptions = toOptions(preset ? [...offered, preset] : offered);
  const currency = toChoice(
    currencies,
    currencyOptions,
    picks.currency,
    (currency) => setPicks((picks) => ({ ...picks, currency })),
    currencyOptions.find(({ value }) => value === preset) ?? currencyOptions[0],
  );

  return {
    choices: { server, type, leverage, currency },
    /** Once all questions have their answer. */
    account:
      server_id !== undefined && type.chosen && leverage.chosen && currency.chosen
        ? ({
            mt_server_id: server_id,
            account_type: type.chosen.value,
            max_leverage: Number(leverage.chosen.value),
            currency_symbol: currency.chosen.value,
          } satisfies NewAccount)
        : undefined,
  };
}
