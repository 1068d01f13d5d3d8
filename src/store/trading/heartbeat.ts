const BEAT = 5000;
/** Pings without a word in return, after which a socket counts as lost, however open it looks. */
const MOST_SILENT_BEATS = 3;
/** Milliseconds for which an open socket may be silent. */
export const LONGEST_SILENCE = MOST_SILENT_BEATS * BEAT;
/** The same after a ping, once an order has gone unanswered. */
const SILENCE_AFTER_ORDER = 3000;

interface Line {
  /** False when there is no open socket to send on. */
  sendPing: () => boolean;
  /** Every five seconds while the socket is open. */
  onBeat: () => void;
  /** The gateway is not there any more, however open the socket looks. */
  onSilence: () => void;
  /** The same, and somebody is waiting for it. */
  onSilenceAfterOrder: () => void;
}

/** Asks the gateway for signs of life while a socket is open, and notices when none come. */
export function createHeartbeat({ sendPing, onBeat, onSilence, onSilenceAfterOrder }: Line) {
  let timer: ReturnType<typeof setInterval> | undefined;
  /** Counts once the gateway has shown that it keeps the connection alive too. */
  let silentBeats = -Infinity;
  /** When the first ping went out that no word has followed, on the clock of `performance.now`. */
  let pingedAt: number | undefined;

  function ping(): void {
    if (sendPing()) pingedAt ??= performance.now();
  }

  function beat(): void {
    if (silentBeats >= MOST_SILENT_BEATS) return onSilence();
    silentBeats += 1;
    ping();
    onBeat();
  }

  return {
    /** Begins anew with each socket. */
    start(): void {
      silentBeats = -Infinity;
      timer = setInterval(beat, BEAT);
    },
    stop(): void {
      clearInterval(timer);
      pingedAt = undefined;
    },
    ping,
    /** Any word is a sign of life. Not every gateway answers pings, and quotes alone come when they come. */
    hear(isKeepAlive: boolean): void {
      pingedAt = undefined;
      if (isKeepAlive || silentBeats >= 0) silentBeats = 0;
    },
    /**
     * An order has gone unanswered. A gateway that is only slow with it answers the ping; when nothing
     * comes at all, the line is lost.
     */
    onUnanswered(): void {
      const since = pingedAt;
      if (since === undefined) return;
      const rest = since + SILENCE_AFTER_ORDER - performance.now();
      setTimeout(() => since === pingedAt && onSilenceAfterOrder(), rest);
    },
  };
}
