import type { Family } from '../../reply';

import { createSmartChartHandlers } from './charts';
import { createSmartCopyHandlers } from './copies';
import { createSmartOrderHandlers } from './orders';
import { createSmartPublisherHandlers } from './publisher';
import { createSmartPublishingHandlers } from './publishing';
import { createSmartShareHandlers } from './shares';
import { createSmartSignalHandlers } from './signals';

/** Signals of the platform, copied with money of the wallet. */
export const createSmartCopyingHandlers: Family = (services) => ({
  ...createSmartSignalHandlers(services),
  ...createSmartChartHandlers(services),
  ...createSmartOrderHandlers(services),
  ...createSmartCopyHandlers(services),
  ...createSmartPublisherHandlers(services),
  ...createSmartPublishingHandlers(services),
  ...createSmartShareHandlers(services),
});
