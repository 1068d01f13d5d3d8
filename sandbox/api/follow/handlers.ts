import type { FollowFamily } from '../../../src/core/api/followSignalsApi';
import type { Family } from '../../reply';

import { createChartHandlers } from './charts';
import { createCommissionHandlers } from './commissions';
import { createCopyHandlers } from './copies';
import { createLogHandlers } from './logs';
import { createOrderHandlers } from './orders';
import { createPublisherHandlers } from './publisher';
import { createSetupHandlers } from './setup';
import { createSignalHandlers } from './signals';

/** One of the two products that copy between accounts. */
export const createFollowHandlers =
  (family: FollowFamily): Family =>
  (all) => {
    const services = { ...all, copying: () => all.copying(family) };
    return {
      ...createSignalHandlers(services, family),
      ...createChartHandlers(services, family),
      ...createOrderHandlers(services, family),
      ...createSetupHandlers(services, family),
      ...createCopyHandlers(services, family),
      ...createLogHandlers(services, family),
      ...createCommissionHandlers(services, family),
      ...createPublisherHandlers(services, family),
    };
  };
