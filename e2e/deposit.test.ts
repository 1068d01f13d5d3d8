import type { Page } from '@playwright/test';

import { expect, memberOf, tab, test } from './app';

const NEWCOMER = 'newcomer@demo.example';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const amountField = (page: Page) => page.getByRole('textbox', { name: 'Deposit Amount' });

/** Types an amount and goes as far as the provider's page. */
async function openPayment(page: Page, amount: string) {
  await amountField(page).fill(amount);
  await button(page, 'Pay Now').dblclick();
  await button(page, 'Confirm').click();
  return page.frameLocator('iframe');
}

test('a newcomer pays in another currency, and the money is there once, and only if it was paid', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs(NEWCOMER);
  await page.goto(`${sandbox.url}/depositChannel`);
  await page.getByRole('tab', { name: 'VND' }).click();
  await expect(page.getByText('Card Payment')).toBeHidden();
  await button(page, /Viet QR/).click();
  const account = button(page, /^Wallet/);
  await expect(account).toContainText('0.00 USD');

  await amountField(page).fill('100');
  await expect(page.getByText('2,540,000 VND')).toBeVisible();
  const failing = await openPayment(page, '100');
  await expect(failing.getByText('2540000 VND')).toBeVisible();
  await failing.getByRole('button', { name: 'Let the payment fail' }).click();
  await expect(amountField(page)).toHaveValue('');
  await expect(account).toContainText('0.00 USD');

  await openPayment(page, '100');
  await button(page, 'Close').click();
  await expect(amountField(page)).toHaveValue('');

  const paying = await openPayment(page, '100');
  await paying.getByRole('button', { name: 'Pay', exact: true }).click();
  await expect(paying.getByText('Payment received')).toBeVisible();
  // It lies on the account that it has opened, which takes the place of the wallet.
  await expect(button(page, /^MT5/)).toContainText('100.00 USD');
});

test('a new account is filled from the home tab, and every tab tells of it', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.book.openAccount(memberOf(sandbox, NEWCOMER), { server_id: 101 });
  await startAs(NEWCOMER);
  await button(page, 'Deposit').first().click();
  await expect(button(page, /^MT5/)).toContainText('0.00 USD');
  await expect(page.getByText('Trading permission pending')).toBeVisible();
  const second = await openPayment(page, '120.5');
  await second.getByRole('button', { name: 'Pay', exact: true }).click();
  await expect(button(page, /^MT5/)).toContainText('120.50 USD');
  await expect(page.getByText('Trading permission pending')).toBeHidden();
  await button(page, 'Back').click();
  await expect(page.getByText('$ 120.50').first()).toBeVisible();
  await tab(page, 'Order').click();
  await page.getByRole('tab', { name: 'Funds' }).click();
  await expect(page.getByText('+$ 120.50')).toBeVisible();
});

test('a bank transfer waits for the clerk with its receipt', async ({ page, sandbox, startAs }) => {
  sandbox.market.hold();
  await startAs(NEWCOMER);
  await page.goto(`${sandbox.url}/depositChannel`);
  await button(page, /Bank Transfer/).click();
  await expect(page.getByText('GB29 DEMO 6016 1331 9268 19')).toBeVisible();
  await amountField(page).fill('250');
  await expect(button(page, 'Pay Now')).toBeDisabled();

  await button(page, 'Upload File').click();
  const picker = page.waitForEvent('filechooser');
  await button(page, 'Photo Album').click();
  await (await picker).setFiles('src/assets/flag/us.png');
  await button(page, 'Pay Now').dblclick();
  await expect(page.getByText('Remittance Application Submitted Successfully')).toBeVisible();
  await button(page, 'Cancel').click();

  const waiting = sandbox.book.cases.filter(({ state }) => state === 'waiting');
  expect(waiting).toMatchObject([{ kind: 'deposit' }]);
  sandbox.book.decide(waiting[0]?.id ?? 0, 'done');
  await button(page, /Card Payment/).click();
  await expect(button(page, /^MT5/)).toContainText('250.00 USD');
});
