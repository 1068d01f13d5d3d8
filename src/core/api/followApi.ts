import { createCopiesApi } from './followCopiesApi';
import { createPublisherApi } from './followPublisherApi';
import { createSetupApi } from './followSetupApi';
import { createSharesApi } from './followSharesApi';
import { createSignalsApi, type FollowFamily } from './followSignalsApi';

const createFollowApi = (family: FollowFamily) => ({
  ...createSignalsApi(family),
  ...createSetupApi(family),
  ...createCopiesApi(family),
  ...createPublisherApi(family),
  ...createSharesApi(family),
});

export type FollowApi = ReturnType<typeof createFollowApi>;

/** Copies between accounts of this broker. */
export const standardFollowApi = createFollowApi('follow');
/** Copies from and to accounts at other brokers too. */
export const crossFollowApi = createFollowApi('follow2');
