import type { UncaughtErrorWatch } from './uncaughtErrors.types';

export const watchUncaughtErrors: UncaughtErrorWatch = (onError, onRejection) => {
  window.addEventListener('error', ({ error, message }) => onError(error ?? message, false));
  window.addEventListener('unhandledrejection', ({ reason }) => onRejection(reason));
};
