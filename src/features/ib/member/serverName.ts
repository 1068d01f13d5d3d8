import type { MemberMtAccount } from '@/core/api/ibCustomersApi';

type ServerNames = Pick<MemberMtAccount, 'real_exchange_name' | 'server_name' | 'name'>;

/** The first name that says something. */
export const getMtServerDisplayName = ({
  real_exchange_name,
  server_name,
  name,
}: ServerNames): string =>
  [real_exchange_name, server_name, name]
    .map((text) => String(text ?? '').trim())
    .find((text) => text !== '') ?? '--';
