import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { stripVTControlCharacters } from 'node:util';

import { WebSocket } from 'ws';

import type { Code } from './buildCode';
import type { PhoneCalls } from './native';
import type { News, Request, Shown } from './native/host';
import type { Reply } from './native/network';

interface Settings {
  /** The program that runs the code. */
  hermes: string;
  code: Code;
  /** The address of the server that answers for all others. */
  server: string;
  /** What earlier starts of the app have left on the phone. */
  stored: Record<string, string>;
}

export type Phone = ReturnType<typeof startPhone>;

/**
 * Starts the app in Hermes. Its command line runs each line that it reads, and prints lines: so the app
 * hears what happens around it, and tells what it wants.
 */
export function startPhone({ hermes, code, server, stored }: Settings) {
  const engine = spawn(hermes, ['-prompt=', '-gc-max-heap=2G']);
  const sockets = new Map<number, WebSocket>();
  const errors: string[] = [];
  let openRequests = 0;
  let hearShown = (_shown?: Shown) => {};

  /** Calls a function of the app by its name. */
  function run(name: string, ...args: unknown[]): void {
    engine.stdin.write(`void ${name}(${args.map((arg) => JSON.stringify(arg)).join()})\n`);
  }
  const call = <Name extends keyof PhoneCalls>(name: Name, ...args: Parameters<PhoneCalls[Name]>) =>
    run(`phone.${name}`, ...args);

  const onServer = (url: string): string => {
    const { pathname, search } = new URL(url);
    return server + pathname + search;
  };

  async function ask({ method, url, headers, body }: Request): Promise<Reply> {
    try {
      const reply = await fetch(onServer(url), { method, headers, body });
      return {
        status: reply.status,
        headers: Object.fromEntries(reply.headers),
        body: await reply.text(),
      };
    } catch (error) {
      return { failure: String(error) };
    }
  }

  function openSocket(id: number, url: string): void {
    const tell = (event: string, details: object) => call('takeSocketEvent', id, event, details);
    const socket = new WebSocket(onServer(url))
      .on('open', () => tell('websocketOpen', {}))
      .on('message', (data) => tell('websocketMessage', { type: 'text', data: String(data) }))
      .on('close', (closeCode) => tell('websocketClosed', { code: closeCode }))
      .on('error', ({ message }) => tell('websocketFailed', { message }));
    sockets.set(id, socket);
  }

  async function hear(news: News): Promise<void> {
    switch (news.kind) {
      case 'timer':
        setTimeout(() => call('wake', news.id), news.delay);
        break;
      case 'request':
        openRequests++;
        call('takeReply', news.id, await ask(news.request));
        openRequests--;
        break;
      case 'socket':
        openSocket(news.id, news.url);
        break;
      case 'send':
        sockets.get(news.id)?.send(news.text);
        break;
      case 'close':
        sockets.get(news.id)?.close();
        break;
      case 'error':
        errors.push(news.text);
        break;
      case 'shown':
        hearShown(news.shown);
    }
  }

  createInterface(engine.stdout).on('line', (line) => {
    const text = stripVTControlCharacters(line);
    if (text.startsWith('{"kind":')) void hear(JSON.parse(text));
    // It also prints what each line comes to, which is nothing, or an error that nobody has caught.
    else if (text && text !== 'undefined') errors.push(text);
  });
  engine.stderr.on('data', (data) => errors.push(String(data)));
  // Timers may still be due when it has ended.
  engine.stdin.on('error', () => {});
  engine.on('exit', () => {
    if (!engine.killed) errors.push('The engine has ended');
    hearShown();
  });

  run('(0, eval)', code.native);
  call('fillStorage', stored);
  run('(0, eval)', code.app);
  call('start');

  return {
    run,
    /** What has gone wrong since the last look. */
    takeErrors: () => errors.splice(0),
    /** Whether the app waits for the server. */
    isWaiting: () => openRequests > 0,
    /** The screen on top, once the engine has time to tell. */
    look: () =>
      new Promise<Shown | undefined>((resolve) => {
        hearShown = resolve;
        call('tellShown');
      }),
    end(): void {
      engine.kill();
      for (const socket of sockets.values()) socket.terminate();
    },
  };
}
