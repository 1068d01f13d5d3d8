/** Sockets that have lost their place, and are of use for a while yet. Then they close. */
export function createKeptSockets() {
  const kept = new Set<WebSocket>();

  return {
    has: (socket: WebSocket): boolean => kept.has(socket),
    keep(socket: WebSocket, time: number, onEnd?: () => void): void {
      kept.add(socket);
      setTimeout(() => {
        if (!kept.delete(socket)) return;
        socket.close();
        onEnd?.();
      }, time);
    },
    /** Gives one of them another place; false when it is not among them. */
    take: (socket: WebSocket): boolean => kept.delete(socket),
    closeAll(): void {
      for (const socket of kept) socket.close();
      kept.clear();
    },
  };
}
