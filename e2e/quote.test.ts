import type { Page } from '@playwright/test';

import type { Candle, ChartPageMessage } from '../src/core/trading/chartPage';

import { accountOf, expect, memberOf, test } from './app';

const TRADER = 'trader@demo.example';
const CANDLES = '/api/kchart/chart';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const choice = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });

/** What the chart tells the app, which draws nothing that a test could read. */
async function hearChart(page: Page) {
  await page.addInitScript(() => {
    const heard: unknown[] = [];
    Object.assign(window, { heard });
    addEventListener('message', ({ data }) => heard.push(data));
  });
  const messages = async () => {
    const heard = await page.evaluate(() => (window as unknown as { heard: unknown[] }).heard);
    return heard
      .filter((data) => typeof data === 'string')
      .map((text) => JSON.parse(text) as ChartPageMessage);
  };
  return {
    /** How many times it has drawn other candles. */
    drawn: async () =>
      (await messages()).filter(({ action }) => action === 'chart_data_applied').length,
    async newestCandle() {
      const ready = (await messages()).find((message) => message.action === 'chart_ready');
      return ready && (JSON.parse(ready.lastData) as Candle);
    },
  };
}

test('a quote opens with a chart that agrees with it, in every period and as far back as wanted', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market, faults } = sandbox;
  market.hold();
  market.setPrice('BTCUSD', 66_123.45);
  const chart = await hearChart(page);
  const asked: { date: number; end: number }[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith(CANDLES)) asked.push(request.postDataJSON());
  });
  await startAs(TRADER);
  await button(page, 'BTCUSD').click();
  await expect.poll(chart.newestCandle).toMatchObject({ close: 66_123.45 });
  await expect(button(page, /^66,123.45.*Sell$/)).toBeVisible();

  const picture = () => page.locator('iframe').screenshot();
  const pictures = new Set([(await picture()).toString('base64')]);
  for (const indicator of ['BOLL', 'EMA', 'BBI', 'MACD', 'KDJ']) {
    await choice(page, indicator).click();
    await expect(async () => {
      const now = (await picture()).toString('base64');
      expect(pictures).not.toContain(now);
      pictures.add(now);
    }).toPass();
  }

  const drawn = await chart.drawn();
  const periods = { '15m': 15, '1h': 60, '4h': 240, '1D': 1440, '1W': 10_080 };
  for (const [index, [name, minutes]] of Object.entries(periods).entries()) {
    await choice(page, name).click();
    await expect.poll(chart.drawn).toBe(drawn + index + 1);
    expect(asked.at(-1)).toMatchObject({ date: minutes, end: 0 });
  }
  await button(page, 'More').click();
  await page.getByRole('dialog').getByRole('radio', { name: '5m', exact: true }).click();
  await expect.poll(() => asked.at(-1)).toMatchObject({ date: 5, end: 0 });

  const { x, y, width } = (await page.locator('iframe').boundingBox())!;
  await expect(async () => {
    await page.mouse.move(x + 20, y + 100);
    await page.mouse.down();
    await page.mouse.move(x + width - 80, y + 100, { steps: 4 });
    await page.mouse.up();
    expect(asked.filter(({ date, end }) => date === 5 && end > 0).length).toBeGreaterThan(1);
  }).toPass();

  // Without candles the chart stays as it was, and the prices go on.
  faults.set(CANDLES, { status: 500, reply: {} });
  await choice(page, '1h').click();
  await expect(choice(page, '1h')).not.toBeChecked();
  await expect(button(page, 'More 5m')).toBeVisible();
  market.setPrice('BTCUSD', 66_200.01);
  await expect(button(page, /^66,200.01.*Sell$/)).toBeVisible();

  // What a lost gateway has not told is loaded.
  faults.clear();
  const before = await chart.drawn();
  sandbox.gateway.drop();
  market.setPrice('BTCUSD', 66_300.02);
  await expect.poll(chart.drawn).toBe(before + 1);
  expect(asked.at(-1)).toMatchObject({ date: 5, end: 0 });
  await expect(button(page, /^66,300.02.*Sell$/)).toBeVisible();

  await button(page, 'K-line fullscreen').click();
  await expect(button(page, 'Back')).toBeHidden();
  await expect(choice(page, '1M')).toBeVisible();
  await button(page, 'Close').click();
  await expect(button(page, 'Back')).toBeVisible();
});

test('quick trading opens one position with the lots of the press, and none for a member who left', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { book, market, faults } = sandbox;
  market.hold();
  const accounts = book.accountsOf(memberOf(sandbox, TRADER));
  const orders = () => accounts.flatMap((account) => market.positionsOf(account));
  await startAs(TRADER);
  await button(page, 'BTCUSD').click();
  await button(page, /Sell$/).click();
  await expect(page.getByText('Market Order')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Trading Mode').click();
  await page.getByRole('radio', { name: /^Quick Mode/ }).click();
  // What stays where it is hears each of two quick presses.
  await button(page, 'Lots, Increase').dblclick();
  // Who sees nothing happen presses again.
  await button(page, /Buy$/).click({ clickCount: 5, delay: 200 });
  await expect(page.getByText('Buy BTCUSD 0.03 Lots')).toBeVisible();
  await button(page, 'Confirm').click();
  await page.getByRole('tab', { name: 'Order', exact: true }).last().click();
  await expect(page.getByRole('tab', { name: 'Open 1' })).toBeVisible();
  await page.getByRole('tab', { name: 'Market', exact: true }).last().click();

  // The field keeps its focus, or it would settle to the least lots and sell them.
  const lots = page.getByRole('textbox', { name: 'Lots' });
  await lots.fill('');
  await expect(async () => {
    // One press a second is heard.
    const answered = page.waitForResponse(/checkRestrictionStatus/, { timeout: 2000 });
    await button(page, /Sell$/).click();
    await answered;
  }).toPass();
  await expect(button(page, /Sell$/)).toBeEnabled();
  await expect(lots).toBeFocused();

  await lots.fill('0.05');
  const check = faults.hold('/api/trade/check_permission');
  let isAsked = false;
  void check.arrived.then(() => (isAsked = true));
  await expect(async () => {
    // One press a second is heard.
    if (await button(page, /Sell$/).isEnabled()) await button(page, /Sell$/).click();
    expect(isAsked).toBe(true);
  }).toPass();
  await button(page, 'Back').click();
  await expect(page.getByText(/nothing was sent/)).toBeVisible();
  const last = page.waitForResponse(/checkRestrictionStatus/);
  check.release();
  await last;
  expect(orders()).toMatchObject([{ SYMBOL: 'BTCUSD', VOLUME: 0.03 }]);
});

test('the first press after the login has expired opens a position all the same', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market, broker } = sandbox;
  market.hold();
  // The renewed login takes another socket, which is still opening when the order is allowed.
  let isAllowed: Promise<unknown> = Promise.resolve();
  await page.routeWebSocket(/gateway/, async (socket) => {
    await isAllowed;
    socket.connectToServer();
  });
  await startAs(TRADER);
  await button(page, 'BTCUSD').click();
  await button(page, 'Trading Mode').click();
  await page.getByRole('radio', { name: /^Quick Mode/ }).click();
  await expect(button(page, 'Lots, Increase')).toBeVisible();
  broker.expireTokens();
  isAllowed = page.waitForResponse(/checkRestrictionStatus/);
  await button(page, /Buy$/).click();
  await expect(page.getByText('Buy BTCUSD 0.01 Lots')).toBeVisible();
  await button(page, 'Confirm').click();
  await page.getByRole('tab', { name: 'Order', exact: true }).last().click();
  await expect(page.getByRole('tab', { name: 'Open 1' })).toBeVisible();
  expect(market.positionsOf(accountOf(sandbox, TRADER))).toHaveLength(1);
});

test('what cannot be traded says so, and a visitor who wants to is asked to sign in', async ({
  page,
  sandbox,
  start,
  startAs,
}) => {
  const { market, faults } = sandbox;
  await start('/kline?symbolName=BTCUSD');
  await button(page, /Sell$/).click();
  await expect(page.getByPlaceholder(/email/i).first()).toBeVisible();

  const euro = market.instruments.get('EURUSD');
  if (!euro) throw new Error('The sandbox knows no EURUSD');
  const tomorrow = (new Date(Date.now() + 3 * 3_600_000).getUTCDay() + 1) % 7;
  euro.sessions = { [tomorrow]: [{ open: '23:00', close: '24:00' }] };
  faults.set('/api/member/country_business_permission', {
    reply: { code: 200, data: { direct_trade_enabled: 0 } },
  });
  await startAs(TRADER);
  await button(page, 'EURUSD').click();
  await expect(page.getByText('Market is closed')).toBeVisible();
  await expect(page.getByRole('timer')).toHaveAttribute(
    'aria-label',
    /^(2[3-9]|[34]\d):\d\d:\d\d$/,
  );
  await expect(page.getByText(/trading services are temporarily unavailable/)).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'BTCUSD').click();
  await expect(button(page, /Sell$/)).toBeDisabled();
});
