import type { Page } from '@playwright/test';

import { accountOf, expect, tab, test } from './app';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/** The current account on top of the page. */
const chip = (page: Page) => page.getByRole('button', { name: /Live \||Demo \||No account/ });
/** Its login, also while a sheet lies over it. */
const login = (page: Page) => page.getByText(/^(Live|Demo) \| \d+$/);
const list = (page: Page) => page.getByRole('dialog', { name: 'Account Management' });
/** The card of an account by its name. */
const card = (page: Page, name: string) =>
  list(page).getByRole('button', { name: `${name} ID - ` });
const balance = async (page: Page, name: string): Promise<number> => {
  const [, amount = ''] =
    /([\d,.]+)USDEquity/.exec((await card(page, name).textContent()) ?? '') ?? [];
  return Number(amount.replaceAll(',', ''));
};

/** As the form proposes. */
async function createAccount(page: Page, nickname: string): Promise<void> {
  await button(page, 'Create Platform Account').click();
  await page.getByPlaceholder('Please enter...').fill(nickname);
  await expect(page.getByText('Please select')).toHaveCount(0);
  await button(page, 'Create Account').click();
}

async function openAccount(page: Page, nickname: string): Promise<void> {
  await createAccount(page, nickname);
  await button(page, 'View').click();
  await expect(card(page, nickname)).toBeVisible();
}

test('a newcomer opens demo accounts and goes from one to the other', async ({ page, startAs }) => {
  await startAs('newcomer@demo.example');
  await chip(page).click();
  await button(page, 'Create Platform Account').click();
  await expect(page.getByText('After the first deposit')).toBeVisible();
  await button(page, 'Cancel').click();

  await tab(page, 'Demo').click();
  await openAccount(page, 'First');
  await expect(login(page)).toContainText('Demo');
  const first = await login(page).textContent();
  await openAccount(page, 'Second');
  await expect(login(page)).toHaveText(first ?? '');
  await card(page, 'Second').click();
  await expect(list(page)).toBeHidden();
  await expect(chip(page)).toContainText('Second');
});

test('whoever has copied much can still open live accounts', async ({ page, startAs }) => {
  await startAs('trader@demo.example');
  const created = page.getByRole('dialog', { name: 'Account Created' });
  for (const nickname of ['Savings', 'Ventures']) {
    await chip(page).click();
    await createAccount(page, nickname);
    await expect(created).toContainText(nickname);
    await page.keyboard.press('Escape');
    await expect(created).toBeHidden();
  }
});

test('two accounts with one login on different servers stay apart', async ({ page, startAs }) => {
  await startAs('trader@demo.example');
  await expect(chip(page)).toContainText('Live | 8010010');
  // The second press lands beside the sheet, where one closes it.
  await chip(page).dblclick();
  const live = await balance(page, 'Main');

  await tab(page, 'Demo 1').click();
  await button(page, 'More').click();
  await button(page, 'Change Nickname').click();
  await page.getByPlaceholder('Please input...').fill('Practice');
  await button(page, 'Confirm').click();
  const demo = await balance(page, 'Practice');

  await button(page, 'Deposit').click();
  await page.getByPlaceholder('Please enter deposit amount').fill('500');
  await button(page, 'Confirm Deposit').click();
  await expect(list(page)).toBeVisible();
  expect(await balance(page, 'Main')).toBe(live);
  await tab(page, 'Demo 1').click();
  expect(await balance(page, 'Practice')).toBe(demo + 500);

  await card(page, 'Practice').click();
  await expect(chip(page)).toContainText('Demo | 8010010');
  await page.reload();
  await expect(chip(page)).toContainText('Practice');
});

test('“Close Position” leads to the open positions, whatever list was seen last', async ({
  page,
  sandbox,
  startAs,
}) => {
  const order = { symbol: 'EURUSD', cmd: 0, lots: 0.1 };
  sandbox.market.openPosition(accountOf(sandbox, 'trader@demo.example'), order);
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();
  await tab(page, 'Funds').click();
  await chip(page).click();
  await button(page, 'More').first().click();
  await button(page, 'Transfer').click();
  await button(page, 'Close Position').click();
  await expect(tab(page, 'Open 1')).toHaveAttribute('aria-selected', 'true');

  // From then on the list that was seen last is there again.
  await tab(page, 'Closed').click();
  await tab(page, 'Market').click();
  await tab(page, 'Order').click();
  await expect(tab(page, 'Closed')).toHaveAttribute('aria-selected', 'true');
});
