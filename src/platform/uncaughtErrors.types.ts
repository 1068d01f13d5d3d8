export type UncaughtErrorWatch = (
  onError: (error: unknown, isFatal: boolean) => void,
  onRejection: (reason: unknown) => void,
) => void;
