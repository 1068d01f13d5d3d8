import type { GroupedOption } from '@/components/forms/picker/groupedOption';
import type { OpenGroupServer } from '@/core/api/ibInvitesApi';

/** The groups of all servers, and the names of these. What lacks a name or a code cannot be given. */
export function readOpenGroups(servers: readonly OpenGroupServer[]) {
  const options: GroupedOption[] = [];
  const exchangeNames: string[] = [];
  for (const { exchange_name, group } of servers) {
    const name = exchange_name?.trim();
    if (name && !exchangeNames.includes(name)) exchangeNames.push(name);
    for (const { tag, invent_code } of group) {
      if (tag && invent_code) {
        options.push({ label: tag, value: invent_code, keyName: name || undefined });
      }
    }
  }
  return { options, exchangeNames };
}

/** A member's groups are known by their names alone, which two servers can share. */
export const optionsNamed = (options: readonly GroupedOption[], names: readonly string[]) =>
  options.filter(({ label }) => names.includes(label));
