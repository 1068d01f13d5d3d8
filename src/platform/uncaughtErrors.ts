import type { UncaughtErrorWatch } from './uncaughtErrors.types';

interface Runtime {
  ErrorUtils?: { setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void };
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: boolean;
      onUnhandled: (id: number, reason: unknown) => void;
    }): void;
  };
}

export const watchUncaughtErrors: UncaughtErrorWatch = (onError, onRejection) => {
  const { ErrorUtils, HermesInternal } = globalThis as Runtime;
  ErrorUtils?.setGlobalHandler((error, isFatal) => onError(error, Boolean(isFatal)));
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, reason) => onRejection(reason),
  });
};
