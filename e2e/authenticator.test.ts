import type { Page } from '@playwright/test';

import { authenticatorCode } from '../sandbox/security/authenticators';
import type { Sandbox } from '../sandbox/server';

import { expect, plugInAuthenticator, skipGuide, tab, test } from './app';

const MEMBER = 'traveller@demo.example';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function verifyByMail(page: Page, { broker }: Sandbox) {
  await button(page, 'Send Code').click();
  await expect(page.getByText('Sent successfully')).toBeVisible();
  const code = page.getByRole('textbox', { name: /Verification Code$/ });
  await code.fill(broker.codes.sent[0]?.code ?? '');
}

test('a member binds an authenticator app, and signs in with it on a new device', async ({
  page,
  browser,
  sandbox,
  startAs,
}) => {
  test.slow();
  await startAs(MEMBER);
  await page.goto(`${sandbox.url}/securityCenter`);
  await page.getByRole('button', { name: /^Authenticator App/ }).click();
  await button(page, 'Continue').dblclick();
  await verifyByMail(page, sandbox);

  const secret = (await page.getByText(/^[A-Z2-7]{32}$/).textContent()) ?? '';
  // Nothing of it stands in an address that the browser keeps.
  await expect(page).toHaveURL(`${sandbox.url}/googleAuthenticatorNext`);
  // On a small phone the code's message begins below the fold.
  await page.setViewportSize({ width: 320, height: 568 });
  await button(page, 'Confirm Bind').click();
  await expect(page.getByText('Please enter the correct verification code')).toBeInViewport();
  await page.getByRole('textbox', { name: /6-digit/ }).fill(authenticatorCode(secret));
  await button(page, 'Confirm Bind').dblclick();
  await expect(page.getByText('Bind Success')).toBeVisible();
  await expect(page).toHaveURL(`${sandbox.url}/securityCenter`);
  await expect(page.getByText('Bound', { exact: true })).toBeVisible();

  const device = await (await browser.newContext()).newPage();
  await skipGuide(device);
  await device.goto(`${sandbox.url}/login`);
  await device.getByRole('textbox', { name: 'Email', exact: true }).fill(MEMBER);
  await device.getByRole('textbox', { name: 'Password', exact: true }).fill('Demo1234');
  await button(device, 'Login').click();
  const code = device.getByRole('textbox', { name: 'Authenticator App' });
  await code.fill(authenticatorCode(secret, 0));
  await expect(device.getByText('Wrong verification code')).toBeVisible();
  await code.fill(authenticatorCode(secret));
  await expect(tab(device, 'Assets')).toBeVisible();
});

test('a member adds a passkey, names it and deletes it', async ({ page, sandbox, startAs }) => {
  await plugInAuthenticator(page);
  await startAs(MEMBER);
  // Browsers make no passkeys for a bare address.
  await page.goto(`${sandbox.url.replace('127.0.0.1', 'localhost')}/accesskey`);
  await expect(page.getByText('No Data')).toBeVisible();
  await button(page, 'Add Passkey').click();
  await button(page, 'Add Now').dblclick();
  await verifyByMail(page, sandbox);
  await expect(page.getByText('Added successfully')).toBeVisible();

  await button(page, 'Rename').click();
  await page.getByRole('textbox', { name: 'Passkey Name' }).fill('My phone');
  await button(page, 'Save').dblclick();
  await expect(page.getByText('My phone')).toBeVisible();

  await button(page, 'Delete').click();
  // It answers for its own end.
  await page.getByText('Passkey Verification').click();
  await expect(page.getByText('Confirm Delete')).toBeVisible();
  await button(page, 'Confirm').dblclick();
  await expect(page.getByText('Delete successful')).toBeVisible();
  await expect(page.getByText('No Data')).toBeVisible();
});
