import type { FormValue, FormValues } from './formValues';

interface Upload {
  end: () => void;
  ended: Promise<void>;
  /** What the field holds with the new file. */
  value?: FormValue;
}

/** The files of one step that are on their way to the server. */
export function createUploads() {
  const running = new Map<string, Upload>();
  return {
    setRunning(field: string, isRunning: boolean): void {
      running.get(field)?.end();
      running.delete(field);
      if (!isRunning) return;
      let end = () => {};
      const ended = new Promise<void>((resolve) => (end = resolve));
      running.set(field, { end, ended });
    },
    /** A field has got its file. */
    arrived(field: string, value: FormValue): void {
      const upload = running.get(field);
      if (upload) upload.value = value;
    },
    /** Waits for the files. Gives the values of their fields, or nothing when one has failed. */
    async finish(): Promise<FormValues | undefined> {
      const awaited = [...running];
      await Promise.all(awaited.map(([, { ended }]) => ended));
      if (awaited.some(([, { value }]) => value === undefined)) return undefined;
      return Object.fromEntries(awaited.map(([field, { value }]) => [field, value]));
    },
  };
}
