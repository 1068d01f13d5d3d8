/** What the phone tells the machine that it runs on. */
export type News =
  | { kind: 'timer'; id: number; delay: number }
  | { kind: 'request'; id: number; request: Request }
  | { kind: 'socket'; id: number; url: string }
  | { kind: 'send'; id: number; text: string }
  | { kind: 'close'; id: number }
  | { kind: 'error'; text: string }
  | { kind: 'shown'; shown?: Shown };

/** The screen on top. */
export interface Shown {
  /** The name of its route, and more. */
  id: string;
  text: string;
}

export interface Request {
  method: string;
  url: string;
  /** In pairs on Android, by name on iPhones. */
  headers: [name: string, value: string][] | Record<string, string>;
  body?: string;
}

/** The engine's own way to write a line. */
declare const print: (line: string) => void;

export const tell = (news: News): void => print(JSON.stringify(news));
