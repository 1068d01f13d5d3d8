import { EventEmitter } from 'eventemitter3';
import { io, type Socket } from 'socket.io-client';

import { request } from '@/core/http/client';

import { store } from '../index';
import { logout } from '../logout';

/** Somebody signs in or acts elsewhere and needs this device's consent. The answer repeats it all. */
export interface DeviceAuthRequest {
  device_info: {
    os?: string;
    browser?: string;
    browser_version?: string;
    city?: string;
    /** Unix seconds. */
    create_time?: number;
  };
}

interface ServerEvents {
  show_auth_tip: (request: DeviceAuthRequest) => void;
  notice_confirm_auth: () => void;
  notice_cancel_auth: () => void;
  /** The member was signed out from elsewhere. */
  offline: () => void;
}

interface ClientEvents {
  join_room: (nothing: object) => void;
  confirm_auth: (request: DeviceAuthRequest) => void;
  cancel_auth: (request: DeviceAuthRequest) => void;
}

/** What every connection hears, one after the other. "connect" comes with each new one. */
export const deviceAuthEvents = new EventEmitter<ServerEvents & { connect: () => void }>();

let socket: Socket<ServerEvents, ClientEvents> | undefined;

function disconnect(): void {
  socket?.disconnect();
  socket = undefined;
}

/** The connection on which the server asks one device of the member to approve another. */
export const deviceAuthSocket = {
  /** Opens a new connection for the member who is signed in now. */
  init(): void {
    disconnect();
    const opened: typeof socket = io((request.defaults.baseURL ?? '').replace(/^https/, 'wss'), {
      transports: ['websocket'],
      query: { token: store.getState().auth.token },
      forceNew: true,
      reconnectionAttempts: 9999999,
      reconnectionDelay: 1000,
      reconnectionDelayMax: 5000,
    });
    opened.on('connect', () => {
      opened.emit('join_room', {});
      deviceAuthEvents.emit('connect');
    });
    opened.on('offline', () => void logout());
    opened.onAny((event: keyof ServerEvents, ...values: []) =>
      deviceAuthEvents.emit(event, ...values),
    );
    socket = opened;
  },

  getInstance: () => socket,

  disconnect,
};
