import type { Page } from '@playwright/test';

import { accountOf, expect, memberOf, tab, test } from './app';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a newcomer sees the steps that are left, and each leads to its screen', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs('newcomer@demo.example');
  await button(page, 'Open').click();
  await expect(page.getByText('Account Opening')).toBeVisible();
  await button(page, 'Cancel').click();

  await page.getByRole('tab', { name: '2 / 2' }).first().click();
  await expect(page.getByText('3 steps left, about 6 minutes')).toBeVisible();
  await button(page, 'Complete').click();
  await expect(page).toHaveURL(/\/archive/);

  // Verified meanwhile.
  sandbox.book.verifyIdentity(memberOf(sandbox, 'newcomer@demo.example'));
  await page.goBack();
  await expect(page.getByText('Account verification')).toBeHidden();
  await expect(page.getByText('Start Live Trading')).toBeVisible();
});

test('an answer about the Order tab that comes too late leaves the member where they are', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs('newcomer@demo.example');
  await expect(page.getByText('Start Live Trading')).toBeVisible();
  const held = sandbox.faults.hold('/api/member/safety_guarantee_tip_info');
  await tab(page, 'Order').click();
  await held.arrived;
  await tab(page, 'Mine').click();
  const answered = page.waitForResponse(/safety_guarantee_tip_info/);
  held.release();
  await answered;
  await page.getByText('Settings').click();
  await expect(page).toHaveURL(/settings/);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('the floating profit moves with the price, and the balance follows a closed position', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market } = sandbox;
  market.hold();
  market.setPrice('GBPUSD', 1.25);
  const account = accountOf(sandbox, 'trader@demo.example');
  const ticket = market.openPosition(account, { symbol: 'GBPUSD', cmd: 0, lots: 1 });
  const profit = () => {
    const [position] = market.positionsOf(account);
    if (!position) throw new Error('The position is gone');
    return Number(position.PROFIT) + Number(position.COMMISSION) + Number(position.SWAPS);
  };
  const written = (amount: number) => amount.toLocaleString('en', { minimumFractionDigits: 2 });
  const floating = page.getByText(/^Floating P&L/);

  await startAs('trader@demo.example');
  await expect(floating).toContainText(written(profit()));
  market.setPrice('GBPUSD', 1.2613);
  expect(profit()).toBeGreaterThan(1000);
  await expect(floating).toContainText(written(profit()));

  market.closePosition(account, ticket);
  await expect(floating).toContainText(' 0.00 ');
  await expect(page.getByText(`$ ${written(market.figuresOf(account).BALANCE)}`)).toBeVisible();
});

test('quotes name their symbols after the phone has been folded', async ({ page, start }) => {
  await page.setViewportSize({ width: 673, height: 841 });
  await start();
  const symbol = page.getByText('EURUSD', { exact: true });
  await expect(symbol).toBeVisible();
  await page.setViewportSize({ width: 360, height: 800 });
  const cut = () => symbol.evaluate((name) => name.scrollWidth - name.clientWidth);
  await expect.poll(cut).toBe(0);
});

test('the strip of symbol types stays in view, and a drag back leads to the cards', async ({
  page,
  start,
}) => {
  await start();
  await tab(page, 'All').click();
  await expect(page.getByText('USDJPY')).toBeVisible();
  const devTools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    devTools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: 180, y }],
    });
  async function drag(from: number, to: number) {
    await touch('touchStart', from);
    for (let step = 1; step <= 10; step++) {
      await touch('touchMove', from + ((to - from) * step) / 10);
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
    await touch('touchEnd');
  }
  const card = page.getByText('Welcome back!');

  await drag(650, 150);
  await expect(card).not.toBeInViewport();
  await expect(tab(page, 'All')).toBeInViewport();
  await tab(page, 'Metals').click();
  await expect(page.getByText('XAUUSD')).toBeInViewport();
  await expect(card).not.toBeInViewport();
  await tab(page, 'All').click();
  await expect(page.getByText('EURUSD')).toBeInViewport();

  await drag(650, 250);
  await drag(300, 400);
  await expect(card).toBeInViewport();
});
