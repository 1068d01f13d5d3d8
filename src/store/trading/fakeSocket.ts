/** Stands in for the gateway's end of the socket, in tests and in the benchmark. */
export class FakeSocket {
  /** Every socket opened so far, the newest last. */
  static readonly all: FakeSocket[] = [];
  static get last(): FakeSocket {
    const socket = FakeSocket.all.at(-1);
    if (!socket) throw new Error('No socket was opened');
    return socket;
  }

  readyState = 0;
  readonly sent: string[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: () => void;

  constructor(readonly url: string) {
    FakeSocket.all.push(this);
  }

  /** As in a browser, what is sent after the end is lost without a word. */
  send(frame: string): void {
    if (this.readyState === 0) throw new Error('The socket is not open yet');
    if (this.readyState === 1) this.sent.push(frame);
  }

  /** As in a browser, the close event follows later. */
  close(): void {
    this.readyState = 2;
  }

  // What the gateway does

  accept(): void {
    this.readyState = 1;
    this.onopen?.();
  }

  drop(): void {
    this.readyState = 3;
    this.onclose?.();
  }

  receive(frame: string): void {
    this.onmessage?.({ data: frame });
  }

  tell(event: string, data: unknown): void {
    this.receive(`#${JSON.stringify({ event, data })}`);
  }
}
