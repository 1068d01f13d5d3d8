import type { Page } from '@playwright/test';

import { expect, tab, test } from './app';

test.use({ isNewDevice: true });

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const step = (page: Page, name: RegExp) => page.getByRole('dialog', { name });
/** Lies below the guide, out of reach. */
const accounts = (page: Page) =>
  page.getByRole('dialog', { name: 'Account Management', includeHidden: true });

/** Presses a button of one step: that of the last one may still be leaving. */
const press = (page: Page, name: RegExp, text: string) =>
  step(page, name).getByRole('button', { name: text, exact: true }).click();

/** The guide repeats the control that it speaks of, exactly over it. */
const expectLaidOver = (page: Page, text: string) =>
  expect(async () => {
    const [real, copy] = await page.getByText(text, { exact: true }).all();
    const [below, above] = [await real?.boundingBox(), await copy?.boundingBox()];
    for (const edge of ['x', 'y'] as const) {
      expect(Math.abs((above?.[edge] ?? NaN) - (below?.[edge] ?? NaN))).toBeLessThan(3);
    }
  }).toPass({ timeout: 5000 });

async function signIn(page: Page, url: string, email: string) {
  await page.goto(`${url}/login`);
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByRole('textbox', { name: 'Password' }).fill('Demo1234');
  await button(page, 'Login').click();
}

test('a newcomer is led through the first steps, once', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page, sandbox.url, 'newcomer@demo.example');
  await expect(step(page, /^1\. Complete KYC/)).toBeVisible();
  await press(page, /^1\./, 'Next');
  await expect(step(page, /^2\. Set fund password/)).toBeVisible();
  await expectLaidOver(page, 'Fund Password');
  await press(page, /^2\./, 'Back');
  await expect(step(page, /^1\./)).toBeVisible();
  await press(page, /^1\./, 'Next');
  await press(page, /^2\./, 'Next');

  await expect(step(page, /^3\. Create account/)).toBeVisible();
  await expect(accounts(page)).toBeVisible();
  await expectLaidOver(page, 'Create Platform Account');
  await press(page, /^3\./, 'Back');
  await expect(step(page, /^2\./)).toBeVisible();
  await expect(accounts(page)).toHaveCount(0);
  await press(page, /^2\./, 'Next');
  await expect(accounts(page)).toBeVisible();
  await press(page, /^3\./, 'Next');

  await expect(step(page, /^4\. Fund Deposit/)).toBeVisible();
  await expectLaidOver(page, 'Deposit');
  await expect(accounts(page)).toHaveCount(0);
  await button(page, 'Done').click();
  await button(page, 'Got it').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('Account verification')).toBeVisible();

  await signIn(page, sandbox.url, 'newcomer@demo.example');
  await tab(page, 'Assets').click();
  await tab(page, 'Market').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('whoever leaves the guide sees the ads of the day after it', async ({ page, sandbox }) => {
  await signIn(page, sandbox.url, 'reader@demo.example');
  await press(page, /^1\./, 'Next');
  await press(page, /^2\./, 'Next');
  await expect(accounts(page)).toBeVisible();
  // The key belongs to the guide, although the sheet opened later.
  await page.keyboard.press('Escape');
  await expect(accounts(page)).toHaveCount(0);

  await expect(step(page, /^Webinar$/)).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByText('Forex & metals close at')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Deposit').click();
  await expect(page).toHaveURL(/confirmDeposit/);
});
