import type { Handler } from '../reply';

export const accountHandlers: Record<string, Handler> = {
  '/api/exchange/get_default_account': () => ({ loginid: 0 }),
  '/api/symbol/svg_list': () => [],
};
