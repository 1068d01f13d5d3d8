import type { Family } from '../../reply';

import { createPammHoldingHandlers } from './holdings';
import { createPammInvestmentHandlers } from './investments';
import { createPammManagerHandlers } from './manager';
import { createPammProductHandlers } from './products';
import { createPammPublishingHandlers } from './publishing';
import { createPammShareHandlers } from './shares';

/** Accounts that members trade for others. */
export const createPammHandlers: Family = (services) => ({
  ...createPammProductHandlers(services),
  ...createPammInvestmentHandlers(services),
  ...createPammHoldingHandlers(services),
  ...createPammShareHandlers(services),
  ...createPammManagerHandlers(services),
  ...createPammPublishingHandlers(services),
});
