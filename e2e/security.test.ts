import type { Page } from '@playwright/test';

import type { Sandbox } from '../sandbox/server';

import { expect, tab, test } from './app';

const MEMBER = 'partner@demo.example';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** Opens a row of the security centre with the code that the member finds in their mail. */
async function change(page: Page, { broker }: Sandbox, row: string) {
  await button(page, new RegExp(`^${row}`)).click();
  await button(page, 'Send Code').click();
  await expect(page.getByText('Sent successfully')).toBeVisible();
  const code = page.getByRole('textbox', { name: /Verification Code$/ });
  await code.fill(broker.codes.sent[0]?.code ?? '');
}

test('a member sets a fund password, and comes back with a new login password alone', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs(MEMBER);
  await page.goto(`${sandbox.url}/securityCenter`);
  await expect(button(page, /^Fund Password.*Set/)).toBeVisible();
  await change(page, sandbox, 'Fund Password');
  await page.getByLabel('New Fund Password').fill('246810');
  await button(page, 'Confirm Change').click();
  await expect(page.getByText('Updated successfully')).toBeVisible();
  await expect(button(page, /^Fund Password.*Edit/)).toBeVisible();

  await change(page, sandbox, 'Login Password');
  await page.getByLabel('New Login Password').fill('Better2word');
  await button(page, 'Confirm Change').click();
  await expect(page).toHaveURL(/login/);

  await page.getByRole('textbox', { name: 'Email', exact: true }).fill(MEMBER);
  const password = page.getByRole('textbox', { name: 'Password', exact: true });
  await password.fill('Demo1234');
  await button(page, 'Login').click();
  await expect(page.getByText('Wrong account or password')).toBeVisible();
  await password.fill('Better2word');
  await button(page, 'Login').click();
  await expect(tab(page, 'Assets')).toBeVisible();
});
