import { ask } from '../http/ask';
import type { Numeric } from '../trading/types';

/** Somebody at the broker who looks after the member. */
export interface CustomerManager {
  id: Numeric;
  nickname: string;
  email?: string;
  phone?: string;
  /** A further number. */
  whatapp?: string;
  telegram?: string;
  /** Unix seconds. */
  create_time: Numeric;
}

/** Some telephone numbers come as numbers. */
export const getMyManagers = () =>
  ask<CustomerManager[]>(
    [{ phone: '', whatapp: '', telegram: '' }],
    '/api/customer_manager/my_manager',
  );
