import type { Server as HttpServer } from 'node:http';

import { Server } from 'socket.io';

import type { Broker, Member, Session } from './broker';
import type { Passage } from './security/passages';

const roomOf = (member: Member, deviceId: string) => `${member.id} ${deviceId}`;

/** The connections on which a member's devices ask each other for consent. */
export function openDeviceSocket(server: HttpServer, broker: Broker) {
  // The gateway takes its own upgrades on the same port.
  const io = new Server(server, {
    transports: ['websocket'],
    serveClient: false,
    destroyUpgrade: false,
  });

  io.use((socket, next) => {
    const session = broker.sessionOf(String(socket.handshake.query.token));
    socket.data.session = session;
    next(session ? undefined : new Error('Please log in'));
  });

  io.on('connection', (socket) => {
    const { member, device } = socket.data.session as Session;
    const decide = (isApproved: boolean) => (request: { passage_key: string }) => {
      const passage = broker.passages.find(request.passage_key);
      if (passage?.member !== member || passage.isApproved !== undefined) return;
      passage.isApproved = isApproved;
      io.to(roomOf(member, passage.device.device_id)).emit(
        isApproved ? 'notice_confirm_auth' : 'notice_cancel_auth',
      );
    };
    socket.on('join_room', () => socket.join(roomOf(member, device.device_id)));
    socket.on('confirm_auth', decide(true));
    socket.on('cancel_auth', decide(false));
  });

  return {
    /** Asks the member's main device. False when it is not connected. */
    ask({ key, member, device }: Passage): boolean {
      const room = roomOf(member, broker.devices.main(member)?.device_id ?? '');
      if (!io.sockets.adapter.rooms.has(room)) return false;
      const create_time = Math.floor(Date.now() / 1000);
      io.to(room).emit('show_auth_tip', {
        passage_key: key,
        device_info: { ...device, city: 'London', country: 'United Kingdom', create_time },
      });
      return true;
    },
    /** Signs a device out from elsewhere. */
    signOut: (member: Member, deviceId: string) => io.to(roomOf(member, deviceId)).emit('offline'),
    /** Cuts every connection, as a lost network would. */
    drop: () => io.sockets.sockets.forEach(({ conn }) => conn.close(true)),
    close: () => void io.engine.close(),
  };
}

export type DeviceSocket = ReturnType<typeof openDeviceSocket>;
