/*
 * Loads the servers, then the account types of the chosen server, then the groups for that server
 * and type, and turns each list into options for a select. A type or group counts only while its
 * own list contains it, so a choice left over from another server drops out without the caller
 * clearing it.
 */
import { useLoaded } from '@/components/lists/useLoaded';
import { getAccountType, getMyGroupItem } from '@/core/api/ibInvitesApi';
import { commissionServerConfig } from '@/core/api/ibReportsApi';

import { groupChoices } from '../groups/openGroups';

interface Chosen {
  server: string;
  accountType: string;
  group: string;
}

/** What a new code can be for. A choice counts as long as the list for those before it holds it. */
export function useCodeChoices({ server, accountType, group }: Chosen) {
  const servers = useLoaded([], () => commissionServerConfig({ member_id: '' }));
  const types = useLoaded([server], ([server_id]) => getAccountType({ server_id }));
  // Before the types have arrived, data is undefined and this gives '' too, so the key for the
  // groups below stays null until the type is confirmed.
  const type = types.data?.includes(accountType) ? accountType : '';
  const groups = useLoaded(server && type ? [server, type] : null, ([server_id, account_type]) =>
    getMyGroupItem({ account_type, server_id }),
  );
  const groupOptions = groupChoices(groups.data ?? []);
  return {
    servers: {
      ...servers,
      options: (servers.data ?? []).map(({ server_id, server_name }) => ({
        label: server_name,
        value: String(server_id),
      })),
    },
    types: {
      ...types,
      options: (types.data ?? []).map((name) => ({ label: name, value: name })),
    },
    groups: { ...groups, options: groupOptions },
    /** What of the choices still holds. */
    valid: {
      server,
      accountType: type,
      group: groupOptions.some(({ value }) => value === group) ? group : '',
    },
  };
}
