/** What a path shall do instead of answering as usual. */
export interface Fault {
  /** Sent instead of the usual reply; a code other than 200 is a refusal. */
  reply?: { code?: number; message?: string; data?: unknown };
  /** The HTTP status of that reply. */
  status?: number;
  /** Milliseconds to wait first. */
  delay?: number;
  /** Runs when a call has come; its answer waits for this. */
  before?: () => Promise<void>;
  /** Closes the connection without a reply. */
  drop?: boolean;
  /** How many calls it holds for; without a number, until it is cleared. */
  times?: number;
}

export interface Faults {
  set: (path: string, fault: Fault) => void;
  clear: (path?: string) => void;
  /** Keeps the next call waiting: tells when it has come, and answers it when released. */
  hold: (path: string, fault?: Fault) => { arrived: Promise<void>; release: () => void };
  take: (path: string) => Fault | undefined;
  /** Writes the data of every usual answer in another form, until all is cleared. */
  rewrite: (writer: Writer) => void;
  written: Writer;
}

type Writer = (data: unknown, path: string) => unknown;

function signal() {
  let give = () => {};
  const given = new Promise<void>((resolve) => (give = resolve));
  return { given, give };
}

export function createFaults(): Faults {
  const faults = new Map<string, Fault>();
  const asUsual: Writer = (data) => data;
  let writer = asUsual;
  return {
    set: (path, fault) => void faults.set(path, { ...fault }),
    hold(path, fault) {
      const arrival = signal();
      const release = signal();
      const before = () => {
        arrival.give();
        return release.given;
      };
      faults.set(path, { ...fault, before, times: 1 });
      return { arrived: arrival.given, release: release.give };
    },
    clear(path) {
      if (path) return void faults.delete(path);
      faults.clear();
      writer = asUsual;
    },
    take(path) {
      const fault = faults.get(path);
      if (fault?.times !== undefined && --fault.times <= 0) faults.delete(path);
      return fault;
    },
    rewrite(next) {
      writer = next;
    },
    written: (data, path) => writer(data, path),
  };
}
