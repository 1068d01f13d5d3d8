import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';

import type { FollowFamily } from '../src/core/api/followSignalsApi';

import { createAgreements, type Agreements } from './agreements';
import { createHandlers } from './api';
import type { Book } from './book';
import { seedPayments } from './book/paymentSeeds';
import { createBroker, type Broker } from './broker';
import { createCopying, type Copying } from './copying';
import { seedCrossCopying } from './copying/crossSeeds';
import { seedCopying } from './copying/seeds';
import { openDeviceSocket, type DeviceSocket } from './deviceSocket';
import { createFaults, type Faults } from './faults';
import { openGateway, type Gateway } from './gateway';
import { createMarket, type Market } from './market';
import { createPamm, type Pamm } from './pamm';
import { seedPamm } from './pamm/seeds';
import { payRebates } from './rebates';
import { Refusal } from './reply';
import { createSmartCopying, type SmartCopying } from './smartCopying';
import { seedSmartCopying } from './smartCopying/seeds';

/** A local stand-in for the broker's server: it keeps its state for as long as it runs. */
export interface Sandbox {
  url: string;
  broker: Broker;
  faults: Faults;
  /** Accounts and all that happens to money. */
  book: Book;
  /** Symbols and orders. */
  market: Market;
  /** Who copies whom, within the broker unless a family is named. It comes into being when first asked for. */
  copying: (family?: FollowFamily) => Copying;
  /** Who trades for whom. The same goes for it. */
  pamm: () => Pamm;
  /** Who copies signals of the platform with money of their wallet. And for this. */
  smartCopying: () => SmartCopying;
  /** The socket for quotes and orders. */
  gateway: Gateway;
  /** The socket on which a member's devices approve each other. */
  deviceSocket: DeviceSocket;
  agreements: Agreements;
  close: () => Promise<void>;
}

interface SandboxOptions {
  /** 0 takes any free port. */
  port?: number;
  /** The loopback address, unless a phone in the same network shall reach it. */
  host?: string;
  /** A web build to serve beside the API. */
  webRoot?: string;
  /** Tells whoever runs the sandbox what is worth a line: codes for members, and what was refused. */
  log?: (line: string) => void;
  /** Hears of each request. */
  onRequest?: (line: string) => void;
  /** Without it members have copied and invested nothing until somebody asks for that: enough for a single screen. */
  hasCopied?: boolean;
}

const CORS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': '*, Authorization',
  'Access-Control-Allow-Methods': '*',
  'Access-Control-Max-Age': '600',
};

const MIME: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.wav': 'audio/wav',
};

/** What tells members, or their broker, of all their accounts. The current one alone comes without the rest. */
const ABOUT_ACCOUNTS =
  /^\/api\/(v2\/)?(report|cash|pay|agent|work_order\/account|exchange\/(follow_)?(opt|ext|new)_my_account)/;

async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks);
}

function parseJson(body: Buffer): Record<string, unknown> {
  try {
    return JSON.parse(body.toString() || '{}') ?? {};
  } catch {
    return {};
  }
}

function sendJson(response: ServerResponse, status: number, value: unknown): void {
  response.writeHead(status, { 'Content-Type': 'application/json; charset=utf-8', ...CORS });
  response.end(JSON.stringify(value));
}

/** Players ask for the part of a video that they show next. */
function sendFile({ headers }: IncomingMessage, response: ServerResponse, file: Buffer): void {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  const start = Number(first ?? 0);
  const part = file.subarray(start, last ? Number(last) + 1 : undefined);
  const range = `bytes ${start}-${start + part.length - 1}/${file.length}`;
  const isPart = first !== undefined && part.length > 0;
  response.writeHead(isPart ? 206 : 200, {
    ...CORS,
    'Accept-Ranges': 'bytes',
    ...(isPart && { 'Content-Range': range }),
  });
  response.end(isPart ? part : file);
}

/** Serves a file of the web build; an address without one is a route of the app and gets its page. */
function serveWebBuild(webRoot: string, path: string, response: ServerResponse): void {
  const wanted = join(webRoot, path);
  const isFile = wanted.startsWith(webRoot) && existsSync(wanted) && statSync(wanted).isFile();
  const file = isFile ? wanted : join(webRoot, 'index.html');
  response.writeHead(200, { 'Content-Type': MIME[extname(file)] ?? 'application/octet-stream' });
  createReadStream(file).pipe(response);
}

export async function startSandbox({
  port = 0,
  host = '127.0.0.1',
  webRoot,
  log = () => {},
  onRequest = () => {},
  hasCopied = true,
}: SandboxOptions = {}): Promise<Sandbox> {
  const broker = createBroker(log);
  const faults = createFaults();
  const market = createMarket({ members: broker.members });
  const { book } = market;
  seedPayments(book, broker.members, market.start);
  payRebates({ broker, book, market });

  /** Most tests copy nothing, and this past takes a moment to write. */
  let copied: Copying | undefined;
  let hasCrossed = false;
  function copying(family?: FollowFamily): Copying {
    if (!copied) {
      copied = createCopying(market);
      seedCopying(copied, broker, market);
    }
    if (family === 'follow2' && !hasCrossed) {
      hasCrossed = true;
      seedCrossCopying(copied, broker, market);
    }
    return copied;
  }

  let managed: Pamm | undefined;
  function pamm(): Pamm {
    if (managed) return managed;
    managed = createPamm(market);
    seedPamm(managed, broker, market);
    return managed;
  }

  let followed: SmartCopying | undefined;
  function smartCopying(): SmartCopying {
    if (!followed) {
      followed = createSmartCopying(market);
      seedSmartCopying(followed, broker, market);
    }
    followed.catchUp();
    return followed;
  }

  /** Copies and managed accounts hold money too: it shall not grow when somebody looks at them later on. */
  function writePasts(): void {
    copying('follow2');
    smartCopying();
    pamm();
  }

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://sandbox');
    if (request.method === 'OPTIONS') return void response.writeHead(204, CORS).end();
    const handler = handlers.get(pathname);
    if (webRoot && !handler && !pathname.startsWith('/api/')) {
      return serveWebBuild(webRoot, pathname, response);
    }

    const asked = `${request.method} ${pathname}`;
    function refuse({ code, message, data = null }: Refusal): void {
      log(`${asked}: ${code} ${message}`);
      sendJson(response, 200, { code, message, data });
    }

    const body = await readBody(request);
    if (!pathname.startsWith('/sandbox/')) onRequest(asked);
    const fault = faults.take(pathname);
    await fault?.before?.();
    if (fault?.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
    if (fault?.drop) return void request.socket.destroy();
    if (fault?.reply) return sendJson(response, fault.status ?? 200, fault.reply);

    if (!handler) return refuse(new Refusal(501, `Not built in the sandbox yet: ${pathname}`));
    try {
      let message = '';
      const member = broker.sessionOf(request.headers.authorization)?.member;
      if (member && hasCopied && ABOUT_ACCOUNTS.test(pathname)) writePasts();
      const data = await handler({
        member,
        body: parseJson(body),
        raw: body,
        query: searchParams,
        headers: request.headers,
        say: (text) => (message = text),
      });
      if (data instanceof Buffer) sendFile(request, response, data);
      else {
        const written = faults.written(data ?? null, pathname);
        sendJson(response, 200, { code: 200, message, data: written });
      }
    } catch (failure) {
      if (failure instanceof Refusal) return refuse(failure);
      console.error(failure);
      sendJson(response, 500, { message: String(failure) });
    }
  }

  const server: Server = createServer((request, response) => {
    answer(request, response).catch((failure: unknown) => {
      console.error(failure);
      response.destroy();
    });
  });
  // A busy machine may be slower than the usual five seconds, and would write to a line that has gone.
  server.keepAliveTimeout = 60_000;
  const gateway = openGateway(server, market);
  const deviceSocket = openDeviceSocket(server, broker);
  const agreements = createAgreements();
  const handlers = createHandlers({
    broker,
    book,
    market,
    copying,
    pamm,
    smartCopying,
    faults,
    deviceSocket,
    agreements,
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, resolve);
  });

  return {
    url: `http://${host}:${(server.address() as AddressInfo).port}`,
    broker,
    faults,
    book,
    market,
    copying,
    pamm,
    smartCopying,
    gateway,
    deviceSocket,
    agreements,
    close: () =>
      new Promise((resolve) => {
        gateway.close();
        deviceSocket.close();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
