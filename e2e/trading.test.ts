import type { Page } from '@playwright/test';

import type { OpenCommand } from '../src/core/trading/types';
import type { store } from '../src/store';
import type { webSocketManager } from '../src/store/trading/webSocketManager';

import { expect, setVisibility, tab, test } from './app';

/** What the app lets its tests reach. */
declare const app: { store: typeof store; webSocketManager: typeof webSocketManager };

const TRADER = 'trader@demo.example';

const row = (page: Page, symbol: string) => page.getByRole('button', { name: symbol });

/** The account's total profit as the app holds it. */
const profit = (page: Page) =>
  page.evaluate(() => app.store.getState().marketData.totalPnlValue.quotes);

/** Sends the order as the order form would. Bitcoin trades on every day of the week. */
async function buyBitcoin(page: Page, lots: number): Promise<void> {
  // A command is lost while the socket is still opening.
  await page.waitForFunction(() => app.webSocketManager.isConnected());
  await page.evaluate((lots) => {
    const account = app.store.getState().account.defaultAccount;
    if (!account) throw new Error('There is no account');
    const { loginid, server_name: servername } = account;
    const command: OpenCommand = {
      mtCmd: 1,
      method: 0,
      cmd: 0,
      seq: `buy ${lots}`,
      symbol: 'BTCUSD',
      symbol_svg: '',
      lots,
      loginid,
      servername,
    };
    app.webSocketManager.send(`cmd:${JSON.stringify(command)}`);
  }, lots);
}

test('a visitor sees quotes move, also those of rows further down', async ({
  page,
  sandbox,
  start,
}) => {
  sandbox.market.hold();
  await start();
  for (const bid of [1.23456, 1.23401]) {
    sandbox.market.setPrice('EURUSD', bid);
    await expect(row(page, 'EURUSD')).toContainText(`${bid}${(bid + 0.00012).toFixed(5)}`);
  }
  await page.getByRole('tab', { name: 'All' }).click();
  await page.mouse.move(180, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 1000);
    await expect(row(page, 'UNIUSD')).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [50] });
  sandbox.market.setPrice('UNIUSD', 12.345);
  await expect(row(page, 'UNIUSD')).toContainText('12.345');
});

test('a member sees the account with its favorites, and quotes go on after other tabs', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.market.hold();
  sandbox.market.setPrice('BTCUSD', 66_000);
  await startAs(TRADER);
  await expect(page.getByText('Live | 8010010')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Favorites' })).toHaveAttribute(
    'aria-selected',
    'true',
  );
  await expect(row(page, 'BTCUSD')).toContainText('66,000.00');
  await expect(row(page, 'GBPUSD')).toHaveCount(0);

  for (const name of ['Mine', 'Market', 'Assets', 'Market']) await tab(page, name).click();
  sandbox.market.setPrice('BTCUSD', 70_000);
  await expect(row(page, 'BTCUSD')).toContainText('70,000.00');
  await page.getByRole('tab', { name: 'Forex' }).click();
  await page.getByRole('tab', { name: 'Crypto' }).click();
  sandbox.market.setPrice('BTCUSD', 71_000);
  await expect(row(page, 'BTCUSD')).toContainText('71,000.00');
});

test('without favorites the list leads to all symbols; one that fails can be asked for again', async ({
  page,
  sandbox,
  startAs,
}) => {
  const reply = { code: 200, data: { list: [], total: 0 } };
  sandbox.faults.set('/api/trade/symbol', { reply });
  await startAs(TRADER);
  await expect(page.getByText('No favorites yet')).toBeVisible();
  sandbox.faults.clear();
  await page.getByRole('button', { name: 'See all symbols' }).click();
  await expect(row(page, 'EURUSD')).toBeVisible();

  sandbox.faults.set('/api/trade/symbol', { status: 500, reply: {} });
  await page.reload();
  await expect(page.getByRole('button', { name: 'Retry' })).toBeVisible();
  sandbox.faults.clear();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(row(page, 'EURUSD')).toBeVisible();
});

test('a tab whose symbols fail shows none of another, and a retry stays on it', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs(TRADER);
  await expect(row(page, 'EURUSD')).toBeVisible();
  sandbox.faults.set('/api/trade/symbol', { status: 500, reply: {} });
  await page.getByRole('tab', { name: 'Metals' }).click();
  await expect(page.getByRole('button', { name: 'Retry' })).toBeVisible();
  await expect(row(page, 'EURUSD')).toHaveCount(0);
  sandbox.faults.clear();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(row(page, 'XAGUSD')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Metals' })).toHaveAttribute('aria-selected', 'true');
});

test('the profit of a trade follows the quotes, beyond a lost gateway and another app', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market, gateway } = sandbox;
  const connections: number[] = [];
  page.on('websocket', (socket) => {
    if (socket.url().includes('/gateway')) connections.push(Date.now());
  });
  market.hold();
  market.setPrice('BTCUSD', 66_000);
  await startAs(TRADER);
  await expect(row(page, 'BTCUSD')).toContainText('66,000.0066,018.00');

  /** Bought at the ask of 66,018.00, sold at the bid. */
  async function expectProfit(lots: number, bid: number): Promise<void> {
    market.setPrice('BTCUSD', bid);
    const gain = (Math.round(bid * 100) - 6_601_800) * lots;
    await expect.poll(() => profit(page)).toBe(Math.round(gain) / 100);
  }
  await buyBitcoin(page, 0.37);
  await expect.poll(() => profit(page)).toBe(-6.66);
  await expectProfit(0.37, 66_301.27);
  await expectProfit(0.37, 65_120.03);
  // Its quotes go on while another list is on screen.
  market.setPrice('GBPUSD', 1.2);
  await page.getByRole('tab', { name: 'Forex' }).click();
  await expect(row(page, 'GBPUSD')).toContainText('1.20000');
  await expectProfit(0.37, 67_000.5);

  gateway.drop();
  const dropped = Date.now();
  market.setPrice('GBPUSD', 1.3);
  await expect(row(page, 'GBPUSD')).toContainText('1.30000');
  expect((connections.at(-1) ?? 0) - dropped).toBeGreaterThan(1400);
  await expectProfit(0.37, 66_000.99);

  await setVisibility(page, 'hidden');
  await expect.poll(() => page.evaluate(() => app.webSocketManager.isConnected())).toBe(false);
  market.setPrice('GBPUSD', 1.4);
  const account = market.accounts.find(({ loginid }) => loginid === 8_010_010);
  const [position] = account ? market.positionsOf(account) : [];
  if (!account || !position) throw new Error('The server holds no position');
  // As when a part is closed on another device.
  market.closePosition(account, position.TICKET, 0.17);
  await setVisibility(page, 'visible');
  await expect(row(page, 'GBPUSD')).toContainText('1.40000');
  await expectProfit(0.2, 68_123.45);
});
