import type { Handler } from '../reply';

/** For whoever tries the app by hand: `curl -d '{}' …/sandbox/expire_tokens` and the like. */
export const controlHandlers: Record<string, Handler> = {
  '/sandbox/fault': ({ faults, body: { path, ...fault } }) => faults.set(String(path), fault),
  '/sandbox/clear_faults': ({ faults }) => faults.clear(),
  '/sandbox/expire_tokens': ({ broker, body }) => broker.expireTokens(Boolean(body.refresh_too)),
};
