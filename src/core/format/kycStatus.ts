import { isVerified } from '../memberStatus';
import type { UserInfo } from '../types';

export const checkStatus = (
  kyc_status: UserInfo['kyc_status'] | null,
  t: (key: 'verified' | 'unverified') => string,
): string => t(isVerified({ kyc_status }) ? 'verified' : 'unverified');
