import { resolve } from 'node:path';

import { test as base, expect, type Page } from '@playwright/test';

import { startSandbox, type Sandbox } from '../sandbox/server';

interface App {
  /** The broker's server of this test alone; it serves the app too. */
  sandbox: Sandbox;
  /** Opens the app at its start and waits for the main tabs. */
  start: (path?: string) => Promise<void>;
}

export const test = base.extend<App>({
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
});

export { expect };

/** A button of the main tab bar. */
export const tab = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
