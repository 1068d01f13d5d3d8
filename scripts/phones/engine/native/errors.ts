import { tell } from './host';

function tellError(error: unknown): void {
  const { stack } = (error ?? {}) as { stack?: string };
  tell({ kind: 'error', text: stack ?? String(error) });
}

const WARNING = 2;

/** What the app would write to the phone's log. */
export const errorHooks = {
  /** Errors that React's boundaries catch, and those that go to `console.error`. */
  RN$handleException(error: unknown): boolean {
    tellError(error);
    return true;
  },
  nativeLoggingHook(text: string, level: number): void {
    if (level === WARNING) tell({ kind: 'error', text });
  },
};

declare const HermesInternal: {
  enablePromiseRejectionTracker(options: {
    allRejections: boolean;
    onUnhandled: (id: number, reason: unknown) => void;
  }): void;
};

/** Takes the place of the app's own tracker, which would send a report. */
export const trackRejections = (): void =>
  HermesInternal.enablePromiseRejectionTracker({
    allRejections: true,
    onUnhandled: (_, reason) => tellError(reason),
  });
