import { resolve } from 'node:path';

import { test as base, expect, type BrowserContext, type Page } from '@playwright/test';

import { startSandbox, type Sandbox } from '../sandbox/server';
import { leaveOutWhatOldWebViewsLack, leaveOutWhatPhonesLack } from '../scripts/phoneEngine';
import type { NavigationService } from '../src/core/navigation/NavigationService';

import { storedLogin } from './members';

export { accountOf, memberOf } from './members';

/** What the app lets its tests reach. */
declare const app: { NavigationService: typeof NavigationService };
interface App {
  /** Nobody has been led through the first steps on this device yet. */
  isNewDevice: boolean;
  /** The broker's server of this test alone; it serves the app too. */
  sandbox: Sandbox;
  /** Opens the app at its start and waits for the main tabs. */
  start: (path?: string) => Promise<void>;
  /** The same as a member whose login the app remembers from an earlier start. */
  startAs: (email: string) => Promise<void>;
}

/** The guide for newcomers would lie over the screens that other journeys are about. */
export const skipGuide = (page: Page) =>
  page.addInitScript(() => localStorage.setItem('guideCompleted', 'true'));

/** Gives the browser a built-in authenticator whose user always agrees. */
export async function plugInAuthenticator(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('WebAuthn.enable');
  await devTools.send('WebAuthn.addVirtualAuthenticator', {
    options: {
      protocol: 'ctap2',
      transport: 'internal',
      hasResidentKey: true,
      hasUserVerification: true,
      isUserVerified: true,
    },
  });
}

/** Lets pages use the clipboard. Journeys share it, and a link that one has left there invites the next. */
export async function allowClipboard(context: BrowserContext, { url }: Sandbox) {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const page = await context.newPage();
  await page.route(`${url}/`, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto(`${url}/`);
  await page.evaluate(() => navigator.clipboard.writeText(''));
  await page.close();
}

export const test = base.extend<App>({
  isNewDevice: [false, { option: true }],
  page: async ({ page, isNewDevice }, provide) => {
    await page.addInitScript(leaveOutWhatPhonesLack);
    await page.addInitScript(leaveOutWhatOldWebViewsLack);
    if (!isNewDevice) await skipGuide(page);
    await provide(page);
  },
  // eslint-disable-next-line no-empty-pattern
  sandbox: async ({}, provide) => {
    const sandbox = await startSandbox({ webRoot: resolve(process.env.WEB_ROOT ?? 'dist') });
    await provide(sandbox);
    await sandbox.close();
  },
  start: async ({ page, sandbox }, provide) => {
    await provide(async (path = '/') => {
      await page.goto(sandbox.url + path);
      await expect(tab(page, 'Market')).toBeVisible();
    });
  },
  startAs: async ({ page, sandbox, start }, provide) => {
    await provide(async (email) => {
      const stored = await storedLogin(sandbox, email);
      await page.addInitScript((entries) => {
        for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
      }, stored);
      await start();
      // They push the quotes down when they come, and a press would miss.
      await expect(page.getByRole('link', { name: /^Announcements/ }).first()).toBeVisible();
    });
  },
});

export { expect };

/** One of the main tabs. */
export const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** As when the user turns to another app, and comes back. */
export const setVisibility = (page: Page, state: DocumentVisibilityState) =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** The name of a route, with its parameters. */
export type Opening = Parameters<typeof NavigationService.navigate>;

/** Goes straight to a screen of the running app, as a notification does. */
export const openScreen = (page: Page, ...opening: Opening) =>
  page.evaluate((args) => app.NavigationService.navigate(...args), opening);
