import type { Handler } from '../reply';

import { accountHandlers } from './accounts';
import { contentHandlers } from './content';
import { controlHandlers } from './control';
import { countryHandlers } from './countries';
import { memberHandlers } from './members';
import { publicHandlers } from './public';
import { tradingHandlers } from './trading';

/** Every path that the sandbox answers, one file per family. */
export const handlers: Record<string, Handler | undefined> = {
  ...publicHandlers,
  ...countryHandlers,
  ...memberHandlers,
  ...accountHandlers,
  ...tradingHandlers,
  ...contentHandlers,
  ...controlHandlers,
};
