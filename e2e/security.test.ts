import type { Page } from '@playwright/test';

import { deletionPage } from '../sandbox/deletionPage';
import type { Sandbox } from '../sandbox/server';

import { expect, tab, test } from './app';

const MEMBER = 'partner@demo.example';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** Asks for a code and enters what the member finds in their mail. */
async function enterCode(page: Page, { broker }: Sandbox) {
  const { length } = broker.codes.sent;
  await button(page, 'Send Code').click();
  await expect.poll(() => broker.codes.sent.length).toBe(length + 1);
  const code = page.getByRole('textbox', { name: /Verification Code$/ });
  await code.fill(broker.codes.sent[0]?.code ?? '');
}

/** Opens a row of the security centre. */
async function change(page: Page, sandbox: Sandbox, row: string) {
  await button(page, new RegExp(`^${row}`)).click();
  await enterCode(page, sandbox);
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

test('a member moves to a new email address, and reads how the account could be deleted', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs(MEMBER);
  await page.goto(`${sandbox.url}/securityCenter`);
  await button(page, /^Email.*Edit/).click();
  await expect(page.getByText(/will be disabled for 1 day/)).toBeVisible();
  await button(page, 'Continue').click();
  await enterCode(page, sandbox);

  const form = page.getByRole('dialog', { name: 'Change Email' });
  await form.getByLabel('New Email').fill('ian@demo.example');
  await enterCode(page, sandbox);
  await button(page, 'Confirm').dblclick();
  await expect(page.getByText('Updated successfully')).toBeVisible();
  await expect(form).toBeHidden();
  expect(sandbox.broker.members).toContainEqual(
    expect.objectContaining({ email: 'ian@demo.example', month_update_email_cnt: 1 }),
  );

  await page.route('https://www.broker.example/delete', (route) =>
    route.fulfill({ contentType: 'text/html', body: deletionPage }),
  );
  await button(page, /^Account Management/).click();
  await button(page, /^Delete Account/).click();
  await button(page, 'Delete').click();
  const site = page.frameLocator('iframe[title="Delete Account"]');
  await expect(site.getByRole('heading', { name: 'Delete your account' })).toBeVisible();
});
