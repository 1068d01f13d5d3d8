import type { Person } from './people';

const SCOPES: ((level: number) => boolean)[] = [
  (level) => level === 0,
  (level) => level === 1,
  (level) => level > 1,
  () => true,
];

/** Whose figures a report asks for: 0 the broker's own, 1 direct customers', 2 theirs, 3 or nothing for all. */
export const isReported = (scope: unknown, { level }: Pick<Person, 'level'>): boolean =>
  SCOPES[Number(scope ?? 3)]?.(level) ?? false;

/** A customer's address as it stands in reports. Brokers may see the whole one of those they brought. */
export const addressOf = ({ client, level }: Person) => ({
  email: client.email.replace(/^(..).*(..)(?=@)/, '$1****$2'),
  email_show: level === 1 ? 1 : 0,
});
