/** What a path shall do instead of answering as usual. */
export interface Fault {
  /** Sent instead of the usual reply; a code other than 200 is a refusal. */
  reply?: { code?: number; message?: string; data?: unknown };
  /** The HTTP status of that reply. */
  status?: number;
  /** Milliseconds to wait first. */
  delay?: number;
  /** Closes the connection without a reply. */
  drop?: boolean;
  /** How many calls it holds for; without a number, until it is cleared. */
  times?: number;
}

export interface Faults {
  set: (path: string, fault: Fault) => void;
  clear: (path?: string) => void;
  take: (path: string) => Fault | undefined;
}

export function createFaults(): Faults {
  const faults = new Map<string, Fault>();
  return {
    set: (path, fault) => void faults.set(path, { ...fault }),
    clear: (path) => (path ? void faults.delete(path) : faults.clear()),
    take(path) {
      const fault = faults.get(path);
      if (fault?.times !== undefined && --fault.times <= 0) faults.delete(path);
      return fault;
    },
  };
}
