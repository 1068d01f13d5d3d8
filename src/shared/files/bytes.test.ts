/** @jest-environment node */
import { createServer, type ServerResponse } from 'http';
import type { AddressInfo } from 'net';

import { fetchDownloadCenterFileBytes } from './bytes';

/** What befalls a file of which 16 of 1000 bytes have come. */
let goOn: (response: ServerResponse) => void;
const server = createServer((_, response) => {
  response.writeHead(200, { 'Content-Length': 1000 });
  response.write(Buffer.alloc(16), () => goOn(response));
});
beforeAll(() => new Promise<void>((done) => void server.listen(0, '127.0.0.1', done)));
afterAll(() => void server.close());
afterEach(() => jest.useRealTimers());

const load = () =>
  fetchDownloadCenterFileBytes(`http://127.0.0.1:${(server.address() as AddressInfo).port}`);

test('a file comes whole or not at all', async () => {
  goOn = (response) => void response.end(Buffer.alloc(984));
  expect(await load()).toHaveLength(1000);
  goOn = (response) => void response.destroy();
  await expect(load()).rejects.toThrow();
});

test('a line that has gone dead is given up after a minute', async () => {
  jest.useFakeTimers({
    doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'setTimeout', 'clearTimeout'],
  });
  const isSilent = new Promise<void>((resolve) => (goOn = () => resolve()));
  const file = load();
  await isSilent;
  jest.advanceTimersByTime(60_000);
  await expect(file).rejects.toThrow();
});
