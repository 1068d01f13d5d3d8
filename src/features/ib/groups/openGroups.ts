import type { GroupedOption } from '@/components/forms/picker/groupedOption';
import type { OpenGroup, OpenGroupServer } from '@/core/api/ibInvitesApi';

/** For pickers. What lacks a name or a code cannot be given. */
export const groupChoices = (groups: readonly OpenGroup[]) =>
  groups
    .map(({ tag, invent_code }) => ({ label: tag.trim(), value: invent_code }))
    .filter(({ label, value }) => label && value);

/** The groups of all servers, and the names of these. */
export function readOpenGroups(servers: readonly OpenGroupServer[]) {
  const options: GroupedOption[] = [];
  const exchangeNames: string[] = [];
  for (const { exchange_name, group } of servers) {
    const name = exchange_name?.trim();
    if (name && !exchangeNames.includes(name)) exchangeNames.push(name);
    options.push(
      ...groupChoices(group).map((choice) => ({ ...choice, keyName: name || undefined })),
    );
  }
  return { options, exchangeNames };
}

/** A member's groups are known by their names alone, which two servers can share. */
export const optionsNamed = (options: readonly GroupedOption[], names: readonly string[]) =>
  options.filter(({ label }) => names.includes(label));
