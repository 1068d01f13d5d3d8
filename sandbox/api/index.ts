import type { Handler } from '../reply';

import { accountHandlers } from './accounts';
import { contentHandlers } from './content';
import { contentReviewHandlers } from './contentReview';
import { controlHandlers } from './control';
import { countryHandlers } from './countries';
import { memberHandlers } from './members';
import { publicHandlers } from './public';
import { securityHandlers } from './security';
import { signInHandlers } from './signIn';
import { tradingHandlers } from './trading';
import { uploadHandlers } from './uploads';

/** Every path that the sandbox answers, one file per family. */
export const handlers: Record<string, Handler | undefined> = {
  ...publicHandlers,
  ...countryHandlers,
  ...memberHandlers,
  ...securityHandlers,
  ...signInHandlers,
  ...accountHandlers,
  ...tradingHandlers,
  ...contentHandlers,
  ...contentReviewHandlers,
  ...uploadHandlers,
  ...controlHandlers,
};
