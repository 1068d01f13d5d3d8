/**
 * Sockets that have lost their place, and are of use for a while yet. Then they close. `onEnd` hears of each
 * that has ended by itself, or because its time was up.
 */
export function createKeptSockets(onEnd = () => {}) {
  const kept = new Set<WebSocket>();

  function end(socket: WebSocket): void {
    if (!kept.delete(socket)) return;
    socket.close();
    onEnd();
  }

  return {
    has: (socket: WebSocket): boolean => kept.has(socket),
    keep(socket: WebSocket, time: number): void {
      kept.add(socket);
      setTimeout(end, time, socket);
    },
    /** Gives one of them another place; false when it is not among them. */
    take: (socket: WebSocket): boolean => kept.delete(socket),
    end,
    closeAll(): void {
      for (const socket of kept) socket.close();
      kept.clear();
    },
  };
}
