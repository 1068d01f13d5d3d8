import type { Browser, Page } from '@playwright/test';

import type { Sandbox } from '../sandbox/server';

import { expect, skipGuide, tab, test } from './app';

const MEMBER = 'trader@demo.example';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function signIn(page: Page, { url }: Sandbox) {
  await page.goto(`${url}/login`);
  await page.getByRole('textbox', { name: 'Email', exact: true }).fill(MEMBER);
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill('Demo1234');
  await button(page, 'Login').click();
  await expect(tab(page, 'Assets')).toBeVisible();
}

/** The app in a browser that has never seen it. */
async function openElsewhere(browser: Browser, userAgent: string): Promise<Page> {
  const page = await browser.newPage({ userAgent });
  await skipGuide(page);
  return page;
}

test('a member makes another device their primary one, then signs it out', async ({
  page,
  browser,
  sandbox,
}) => {
  await signIn(page, sandbox);
  const tablet = await openElsewhere(browser, 'iPhone Version/17');
  await signIn(tablet, sandbox);

  await page.goto(`${sandbox.url}/deviceManage`);
  await expect(page.getByText('iPhone / Safari 17').first()).toBeVisible();
  await button(page, 'Set as Primary Device').click();
  await button(page, 'Send Code').click();
  await expect(page.getByText('Sent successfully')).toBeVisible();
  const code = page.getByRole('textbox', { name: /Verification Code$/ });
  await code.fill(sandbox.broker.codes.sent[0]?.code ?? '');
  await expect(page.getByText('Set as Primary Device Success')).toBeVisible();

  await button(page, 'Exit').first().click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Exit Success')).toBeVisible();
  await expect(tablet).toHaveURL(/login/);
  await tablet.close();

  await page.goto(`${sandbox.url}/logsTabView`);
  await page.getByRole('tab', { name: 'Operation Logs' }).click();
  await expect(page.getByText('Sign out a device')).toBeVisible();
  await expect(page.getByText('Set primary device')).toBeVisible();
});

test('the app goes dark with the phone, stays as it was chosen, and signs out', async ({
  page,
  sandbox,
  startAs,
}) => {
  const background = () =>
    page
      .getByRole('heading')
      .last()
      .evaluate((heading) => getComputedStyle(heading).color);
  await startAs(MEMBER);
  await page.goto(`${sandbox.url}/settings`);
  await button(page, 'Theme Mode Light Mode').click();
  await page.getByRole('switch', { name: 'Follow System' }).click();
  const light = await background();
  await page.emulateMedia({ colorScheme: 'dark' });
  await expect(page.getByRole('radio', { name: 'Dark Mode' })).toBeChecked();
  expect(await background()).not.toBe(light);

  await page.getByRole('switch', { name: 'Follow System' }).click();
  await page.getByRole('radio', { name: 'Dark Mode' }).click();
  await page.emulateMedia({ colorScheme: 'light' });
  await page.goto(`${sandbox.url}/settings`);
  await expect(button(page, 'Theme Mode Dark Mode')).toBeVisible();

  await button(page, 'Log Out').click();
  await button(page, 'Confirm').click();
  await expect(page).toHaveURL(/login/);
});
