import type { Page } from '@playwright/test';

import { expect, memberOf, test } from './app';

const NEWCOMER = 'newcomer@demo.example';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a member registers a bank card and a wallet, changes one and deletes the other', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { book, broker } = sandbox;
  const newcomer = memberOf(sandbox, NEWCOMER);
  const memberId = newcomer.id;
  book.verifyIdentity(newcomer);

  /** Proves with the code from the mail that it is the member. */
  async function verify(): Promise<void> {
    const known = broker.codes.sent.length;
    await button(page, 'Send Code').click();
    await expect.poll(() => broker.codes.sent.length).toBe(known + 1);
    await page.getByLabel('Verification Code').fill(broker.codes.sent[0]?.code ?? '');
  }

  await startAs(NEWCOMER);
  await page.goto(`${sandbox.url}/depositType`);
  await expect(page.getByText('No Data')).toHaveCount(3);

  await button(page, 'Add Account Bank Card').click();
  await expect(page.getByLabel('Cardholder Name')).toHaveValue('Nora New');
  await button(page, 'Confirm Add Bank Card').click();
  await expect(page.getByText('Bank name cannot be empty')).toBeVisible();
  await page.getByLabel('Bank Name').fill('Test Bank');
  await page.getByLabel('Bank Account Number').fill('12345678');
  await page.getByLabel('SWIFT Code').fill('TESTGB22');
  await button(page, 'Confirm Add Bank Card').click();
  await verify();
  await expect(page.getByText('Add Success')).toBeVisible();
  await expect(page.getByText('SWIFT Code:TESTGB22')).toBeVisible();

  await button(page, 'Add Account Cryptocurrency Wallet').click();
  await button(page, 'Tether (USDT ERC20)').click();
  await page.getByRole('radio', { name: 'Tether (USDT TRC20)' }).click();
  await page.getByLabel('Wallet Address').fill('TFirst');
  await button(page, 'Confirm Add').click();
  await verify();
  await expect(page.getByText('TFirst')).toBeVisible();

  await button(page, 'Edit Tether (USDT TRC20)').click();
  await expect(page.getByText(/withdrawals and transfers will be disabled/)).toBeHidden();
  await page.getByLabel('Wallet Address').fill('TSecond');
  await button(page, 'Confirm Edit').click();
  await verify();
  await expect(page.getByText('TSecond')).toBeVisible();
  await expect(page.getByText(/\[Modify Bind\].* restricted until /)).toBeVisible();

  await button(page, 'Delete Test Bank').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).dblclick();
  await expect(page.getByText('Delete Success')).toBeVisible();
  await expect(page.getByText('Test Bank')).toBeHidden();
  expect(book.payoutAccountsOf({ id: memberId }, 'bank')).toEqual([]);
});
