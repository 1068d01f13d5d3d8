import type { Page } from '@playwright/test';

import { expect, memberOf, tab, test } from './app';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a member withdraws from their account to their bank, and the money is gone once', async ({
  page,
  sandbox,
  startAs,
}) => {
  const steps: string[] = [];
  page.on('console', (message) => steps.push(message.text()));
  const { book, broker } = sandbox;
  await startAs('trader@demo.example');
  const member = memberOf(sandbox, 'trader@demo.example');
  const account = book.currentAccount(member)!;
  const balance = book.balanceOf(account);

  await button(page, 'Withdraw').click();
  await expect(page.getByText('Fee: 1 USD')).toBeVisible();
  const password = page.getByLabel('Step 3. Fund Password');
  await password.focus();
  await expect(page.getByText('Please select receive currency')).toBeVisible();
  await page.getByRole('radio', { name: 'USD', exact: true }).click();
  await password.fill('654321');
  await button(page, 'Next Step').click();
  await expect(page.getByText('Wrong fund password')).toBeVisible();

  // A page that was closed has sent nothing, and the password is asked for again.
  await password.fill('123456');
  await button(page, 'Next Step').click();
  const form = page.frameLocator('iframe').frameLocator('iframe');
  await expect(form.getByText(`From ${account.loginid}`)).toBeVisible();
  await button(page, 'Close').click();
  await expect(button(page, 'Next Step')).toBeDisabled();

  await password.fill('123456');
  await button(page, 'Next Step').click();
  await form.getByLabel('Amount in USD').fill('250');
  await form.getByRole('button', { name: 'Submit' }).click();
  await button(page, 'Send Code').click();
  await expect(page.getByText('Sent successfully')).toBeVisible();
  const code = page.getByRole('textbox', { name: /Verification Code$/ });
  await code.fill(broker.codes.sent[0]?.code ?? '');
  await expect(page.getByText('Submit Success')).toBeVisible();

  await expect(page.getByText(/Floating P&L/)).toBeVisible();
  const left = (balance - 250).toLocaleString('en-US', { minimumFractionDigits: 2 });
  await expect(page.getByText(left)).toBeVisible();
  expect(book.balanceOf(account)).toBeCloseTo(balance - 250, 2);
  // The page has told from within how it loaded.
  expect(steps.join('\n')).toMatch(/withdraw\.webview\.iframe_ready/);
});

test('a link leads to no withdrawal while money has to stay in', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs('trader@demo.example');
  sandbox.book.blockPayouts(memberOf(sandbox, 'trader@demo.example'), 'a new e-mail address');
  await page.goto(`${sandbox.url}/withdraw`);
  const dialog = page.getByRole('dialog', { name: 'Withdraw Limit' });
  await expect(dialog).toContainText('a new e-mail address');
  await dialog.getByRole('button').click();
  await expect(tab(page, 'Market')).toBeVisible();
});
