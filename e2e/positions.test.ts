import type { Page } from '@playwright/test';

import type { Sandbox } from '../sandbox/server';

import { accountOf, expect, tab, test } from './app';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });
const sheet = (page: Page, name: string) => page.getByRole('dialog', { name });
/** What the trade server holds, whatever the app shows. */
const held = (sandbox: Sandbox, account: ReturnType<typeof mainAccount>) =>
  sandbox.market
    .positionsOf(account)
    .map(({ SYMBOL, CMD, VOLUME, TP, SL }) => [SYMBOL, CMD, VOLUME, TP, SL]);

function mainAccount(sandbox: Sandbox) {
  const { market } = sandbox;
  market.hold();
  market.setPrice('EURUSD', 1.1);
  return accountOf(sandbox, 'trader@demo.example');
}

/** Puts the result sheet away, once it has told this. */
async function read(page: Page, result: string | RegExp): Promise<void> {
  await expect(page.getByText(result)).toBeVisible();
  // The sheet that sent the order may still be leaving.
  await page.getByRole('button', { name: 'Confirm', disabled: false }).click();
  await expect(page.getByText(result)).toBeHidden();
}

test('a position gets levels, is closed in part, reversed, and closed with all others', async ({
  page,
  sandbox,
  startAs,
}) => {
  const account = mainAccount(sandbox);
  sandbox.market.openPosition(account, { symbol: 'XAUUSD', cmd: 0, lots: 0.1 });
  sandbox.market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots: 1, tp: 1.2 });
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();
  const change = sheet(page, 'Modify Order');

  await button(page, /^Take Profit: 1.20000/).click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Parameter values unchanged')).toBeVisible();
  await change.getByRole('textbox', { name: 'Take Profit' }).fill('.');
  await button(page, 'Confirm').click();
  await expect(page.getByText('Invalid TP value')).toBeVisible();
  await change.getByRole('textbox', { name: 'Take Profit' }).fill('1,25');
  await button(page, 'Price').last().click();
  await page.getByRole('radio', { name: 'Point' }).click();
  await button(page, '+100 Point').last().click();
  await expect(change.getByRole('textbox', { name: 'Stop Loss' })).toHaveValue('100');
  await button(page, 'Confirm').click();
  await expect(page.getByText('Stop Loss: 1.09900')).toHaveCount(2);
  await expect(change).toBeHidden();
  await expect(button(page, /^Take Profit: 1.25000/)).toBeVisible();

  await button(page, 'Partial Close').first().click();
  for (const [lots, refusal] of [
    ['15', 'Lots must be less than current lots'],
    ['', 'Lots must be greater than 0'],
  ] as const) {
    await change.getByRole('textbox', { name: 'Lots' }).fill(lots);
    await button(page, 'Confirm').click();
    await expect(page.getByText(refusal)).toBeVisible();
    await expect(change.getByRole('textbox', { name: 'Lots' })).toHaveValue(lots);
  }
  await change.getByRole('textbox', { name: 'Lots' }).fill('0.4');
  await button(page, 'Confirm').dblclick();
  await read(page, 'Buy EURUSD 0.4 Lots');
  expect(held(sandbox, account)).toContainEqual(['EURUSD', 0, 0.6, 1.25, 1.099]);

  await button(page, 'Position Actions').first().click();
  await button(page, 'Reverse Order').click();
  await button(page, 'Confirm Reverse').dblclick();
  await read(page, /Order Success/);
  expect(held(sandbox, account)).toContainEqual(['EURUSD', 1, 0.6, 0, 0]);

  await button(page, 'Close All').click();
  await page.getByRole('checkbox', { name: 'XAUUSD' }).click();
  await expect(page.getByRole('radio', { name: /^All Buy Orders/ })).toBeDisabled();
  await button(page, 'Confirm').click();
  await read(page, 'Success 1, Failed 0');
  expect(held(sandbox, account)).toEqual([['XAUUSD', 0, 0.1, 0, 0]]);
  await button(page, 'Close All').click();
  await page.getByRole('checkbox', { name: 'Check All' }).click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('No orders available to close')).toBeVisible();
  expect(held(sandbox, account)).toHaveLength(1);
});

test('a pending order changes its price, and its levels with it', async ({
  page,
  sandbox,
  startAs,
}) => {
  const account = mainAccount(sandbox);
  const order = { symbol: 'EURUSD', cmd: 2, lots: 0.5, price: 1.09, sl: 1.0895 };
  sandbox.market.placePending(account, order);
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();
  await page.getByRole('tab', { name: /^Pending/ }).click();
  await button(page, /^Pending Price/).click();
  const change = sheet(page, 'Modify Order');

  await change.getByLabel('Price', { exact: true }).first().fill('');
  await button(page, 'Confirm Edit').click();
  await expect(page.getByText('Invalid pending price')).toBeVisible();
  await button(page, '- 100 Points').click();
  await expect(change.getByLabel('Price', { exact: true }).first()).toHaveValue('1.08900');
  await button(page, 'Confirm Edit').click();
  await expect(page.getByText('Invalid SL value')).toBeVisible();
  await button(page, '-10 Point').click();
  await expect(change.getByRole('textbox', { name: 'Stop Loss' })).toHaveValue('1.08940');
  await change.getByRole('textbox', { name: 'Stop Loss' }).fill('1.08');
  await button(page, 'Confirm Edit').click();
  await expect(change).toBeHidden();
  await expect(button(page, /^Pending Price: 1.08900/)).toBeVisible();
  expect(sandbox.market.pendingOf(account)).toMatchObject([{ OPEN_PRICE: 1.089, SL: 1.08, TP: 0 }]);
});
