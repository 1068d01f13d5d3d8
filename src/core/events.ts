import { EventEmitter } from 'eventemitter3';

/** What the one-button information dialog shows; `timer` is a time already formatted. */
export interface InfoDialogPayload {
  title?: string;
  content?: string;
  timer?: string;
  /** Stays until it is read, whatever else there is to say. */
  isKept?: boolean;
}

export interface LoadingRequest {
  text?: string;
}

/** The events that any part of the app may send or hear, with what they carry. */
export interface AppEvents {
  'network:reconnected': () => void;
  /** The trading gateway takes commands, perhaps after a time in which nothing was heard of it. */
  'gateway:ready': () => void;
  /** The trading gateway can't be reached: the broker may have moved it. */
  'gateway:missing': () => void;
  /** Nobody knows what became of an order; the trade server's lists do. */
  'order:unanswered': () => void;
  /** A pending order is gone, as the command with this number wanted. */
  'order:deleted': (seq: string) => void;
  /** Money has moved between accounts, or may have. */
  'money:moved': () => void;
  SHOW_LOADING: (request: LoadingRequest) => void;
  HIDE_LOADING: () => void;
  SHOW_INFO_DIALOG: (payload: InfoDialogPayload) => void;
  SECURITY_ALERT_CLOSE: () => void;
  'guide:openAccountSheet': () => void;
  'guide:closeAccountSheet': () => void;
  /** The member has changed a copy, by product. */
  'originSubscription:refresh': () => void;
  'spanSubscription:refresh': () => void;
  'qelSubscription:refresh': () => void;
  /** Nobody knows what became of money for a managed account, or from one; the server's lists do. */
  'pammMoney:unanswered': () => void;
  /** The member has changed what they publish, by product. */
  'originRelease:refresh': () => void;
  'spanRelease:refresh': () => void;
  'qelRelease:refresh': () => void;
  'PammPublish:refresh': () => void;
  /** A signal was archived, which can change the current trading account. */
  qelReleaseArchivingSuccess: () => void;
}

export const appEvents = new EventEmitter<AppEvents>();

export const APP_EVENTS = { NETWORK_RECONNECTED: 'network:reconnected' } as const;

export const showLoading = (request: LoadingRequest = {}): void => {
  appEvents.emit('SHOW_LOADING', request);
};

export const hideLoading = (): void => {
  appEvents.emit('HIDE_LOADING');
};

export const showInfoDialog = (payload: InfoDialogPayload): void => {
  appEvents.emit('SHOW_INFO_DIALOG', payload);
};
