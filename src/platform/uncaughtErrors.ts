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

/** Takes the place of React Native's own handlers, which would have shown it to a developer. */
const show = (error: unknown): void => {
  if (__DEV__) console.error(error);
};

export const watchUncaughtErrors: UncaughtErrorWatch = (onError, onRejection) => {
  const { ErrorUtils, HermesInternal } = globalThis as Runtime;
  ErrorUtils?.setGlobalHandler((error, isFatal) => {
    show(error);
    onError(error, Boolean(isFatal));
  });
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled(_, reason) {
      show(reason);
      onRejection(reason);
    },
  });
};
