import type { Family } from '../../reply';

import { createPammHoldingHandlers } from './holdings';
import { createPammInvestmentHandlers } from './investments';
import { createPammProductHandlers } from './products';

/** Accounts that members trade for others. */
export const createPammHandlers: Family = (services) => ({
  ...createPammProductHandlers(services),
  ...createPammInvestmentHandlers(services),
  ...createPammHoldingHandlers(services),
});
