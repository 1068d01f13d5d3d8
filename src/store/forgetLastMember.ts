import type { Middleware } from '@reduxjs/toolkit';

import { forgetMember } from '@/core/memberData';

import { endsLogin } from './slice/AuthSlice';

/** Whatever ends a login, nothing of the member is left in memory. */
export const forgetLastMember: Middleware = () => (next) => (action) => {
  const result = next(action);
  if (endsLogin(action)) forgetMember();
  return result;
};
