/** The JSON body of every reply. Success is code 200. */
export interface ApiEnvelope<T = unknown> {
  code: number;
  message: string;
  data: T;
}

export function isEnvelope(value: unknown): value is ApiEnvelope {
  return (
    typeof value === 'object' && value !== null && typeof (value as ApiEnvelope).code === 'number'
  );
}

/** The text of a rejected request, whichever shape the rejection has. */
export function failureMessage(failure: unknown): string | undefined {
  const message = (failure as { message?: unknown } | null | undefined)?.message;
  return typeof message === 'string' && message ? message : undefined;
}
