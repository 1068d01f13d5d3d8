import { storedLogin } from '../../../e2e/members';
import type { Screen } from '../../../e2e/screens';
import { startSandbox } from '../../../sandbox/server';
import { stopWith } from '../../environment.mjs';

import type { Code } from './buildCode';
import { startPhone, type Phone } from './startPhone';

/** Plenty on a busy machine. */
const PATIENCE_MS = 60_000;

/** A rejection counts as an error when nobody has handled it for two seconds. */
const LATE_MS = 2500;

/** When so many screens fail, the others tell nothing new. */
const MOST_FAILURES = 10;

/** Of each failure. */
const MOST_LINES = 20;

const pause = (ms: number) => new Promise<undefined>((resolve) => setTimeout(resolve, ms));

/** Waits until the screen of a route has loaded and shows a text, and tells what goes wrong meanwhile. */
async function watch(phone: Phone, route: string, text = ''): Promise<string[]> {
  const end = Date.now() + PATIENCE_MS;
  while (true) {
    await pause(100);
    const shown = await Promise.race([phone.look(), pause(end - Date.now())]);
    const errors = phone.takeErrors();
    if (errors.length) return errors;
    const isThere = shown?.id.startsWith(`${route}-`) && shown.text.includes(text);
    if (isThere && !phone.isWaiting()) return [];
    if (Date.now() > end) return [`"${text}" never shows on ${shown?.id}:`, shown?.text ?? ''];
  }
}

interface Settings {
  hermes: string;
  code: Code;
  /** Whose phone it is. Visitors have no address. */
  email: string | null;
  screens: Screen[];
}

/** Opens screens one after the other, and returns how many fail. */
export async function tour({ hermes, code, email, screens }: Settings): Promise<number> {
  const who = `${email ?? 'a visitor'} on ${code.os}`;
  const sandbox = await startSandbox();
  const login = email ? await storedLogin(sandbox, email) : {};
  const stored = { ...login, guideCompleted: 'true' };

  async function start(): Promise<Phone> {
    const phone = startPhone({ hermes, code, server: sandbox.url, stored });
    const errors = await watch(phone, 'homeTabs');
    if (errors.length) {
      stopWith(`The app does not start as ${who}:\n${code.readStack(errors.join('\n'))}`);
    }
    return phone;
  }

  let phone = await start();
  let failures = 0;
  function tell(place: string, errors: string[]): void {
    failures++;
    const lines = code.readStack(errors.join('\n')).split('\n');
    console.log(`\n${place}, as ${who}:\n${lines.slice(0, MOST_LINES).join('\n')}`);
  }

  for (const [text, route, params] of screens) {
    phone.run('app.NavigationService.navigate', 'homeTabs', { screen: 'home' });
    phone.run('app.NavigationService.navigate', route, params);
    const errors = await watch(phone, route, text);
    if (!errors.length) continue;
    await pause(LATE_MS);
    tell(route, [...errors, ...phone.takeErrors()]);
    // What else comes of it would be told of the next screen.
    phone.end();
    if (failures === MOST_FAILURES) return failures;
    phone = await start();
  }
  await pause(LATE_MS);
  const errors = phone.takeErrors();
  if (errors.length) tell('One of the last screens', errors);
  phone.end();
  console.log(`${screens.length} screens opened in phones' engine as ${who}, ${failures} failed`);
  return failures;
}
