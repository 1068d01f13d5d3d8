import type { Page } from '@playwright/test';

import { expect, memberOf, tab, test } from './app';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function send(page: Page, amount: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Transfer Amount' }).fill(amount);
  await page.getByLabel('Fund Password').fill('123456');
  await button(page, 'Confirm Transfer').dblclick();
  await expect(page.getByText('Transfer successful')).toBeVisible();
}

test('money goes to another account and to another member, and the app tells the same of it', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.market.hold();
  const { book } = sandbox;
  const balance = (email: string, loginid: number) =>
    book.balanceOf(book.findAccount(memberOf(sandbox, email), { loginid, server_id: 101 }));
  const main = () => balance('trader@demo.example', 8010010);
  const [before, theirs] = [main(), balance('partner@demo.example', 8010020)];

  await startAs('trader@demo.example');
  await button(page, 'Transfer').click();
  await button(page, 'Please select to account').click();
  await page.getByRole('radio', { name: /8010011/ }).click();
  await page.getByRole('textbox', { name: 'Transfer Amount' }).fill('12.34');
  await expect(page.getByText('1,234.00 USC')).toBeVisible();
  await send(page, '12.34');
  await expect(tab(page, 'Market')).toBeVisible();
  expect(main()).toBeCloseTo(before - 12.34, 5);

  await button(page, 'Transfer').click();
  await tab(page, 'External Transfer').click();
  await page.getByLabel('To Account').fill('8010020');
  await page.getByLabel('To Member Email').fill('partner@demo.example');
  await page.getByRole('textbox', { name: 'Transfer Amount' }).click();
  await expect(page.getByText('GPW-Rmfr_1 · USD')).toBeVisible();
  await send(page, '100');
  await expect(tab(page, 'Market')).toBeVisible();
  expect(balance('partner@demo.example', 8010020)).toBe(theirs + 100);

  const left = (before - 112.34).toFixed(2).replace(/\B(?=(\d{3})+\.)/, ',');
  await expect(page.getByText(`$ ${left}`).first()).toBeVisible();
  await tab(page, 'Order').click();
  await tab(page, 'Funds').click();
  await tab(page, 'Expense Details').click();
  await expect(page.getByText('-$ 100.00')).toBeVisible();
  await expect(page.getByText('-$ 12.34')).toBeVisible();
});
