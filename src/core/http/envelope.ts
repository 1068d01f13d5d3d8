import { isRecord } from '../records';

/** The JSON body of every reply. Success is code 200. */
export interface ApiEnvelope<T = unknown> {
  code: number;
  message: string;
  data: T;
}

export const isEnvelope = (value: unknown): value is ApiEnvelope =>
  isRecord(value) && typeof value.code === 'number';

/**
 * The text of a rejected request, whichever shape the rejection has. What a phone refuses, such as to
 * save a file, names the function that was called first and the reason last.
 */
export function failureMessage(failure: unknown): string | undefined {
  const message = (failure as { message?: unknown } | null | undefined)?.message;
  return typeof message === 'string' && message ? message.split('→ Caused by: ').at(-1) : undefined;
}

/** Whether the request layer has told the member in a dialog already: the account is restricted. */
export const isTold = (failure: unknown): boolean => isRecord(failure) && failure.code === -9;

/** Whether a request came to nothing because the login has ended, which the member knows by then. */
export const isLoginExpired = (failure: unknown): boolean =>
  isRecord(failure) && typeof failure.url === 'string';

/**
 * Whether nobody knows what became of a request: the answer was lost or late, or a server on the way
 * gave up.
 */
export function isUnanswered(failure: unknown): boolean {
  if (isEnvelope(failure) || isLoginExpired(failure)) return false;
  const response = isRecord(failure) && isRecord(failure.response) ? failure.response : undefined;
  return Number(response?.status ?? 500) >= 500;
}
