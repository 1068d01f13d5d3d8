export interface ToastRecord {
  message: string;
  /** Milliseconds until it starts to fade; 2000 without one. */
  duration?: number;
  onClose?: () => void;
}

/** What draws the toast. It registers itself when it mounts; earlier messages are dropped. */
export interface ToastTarget {
  add(toast: ToastRecord): void;
  remove(): void;
}

const DURATION = 2000;

let target: ToastTarget | undefined;

export const setToastTarget = (next: ToastTarget): void => {
  target = next;
};

const show = ({ message, duration = DURATION, onClose }: ToastRecord): void =>
  target?.add({ message, duration, onClose });

/** The names say what the caller means; every toast looks the same. */
const say = (message: string, duration?: number, onClose?: () => void): void =>
  show({ message, duration, onClose });

export const Toast = {
  show,
  success: say,
  error: say,
  warning: say,
  hide: (): void => target?.remove(),
};
