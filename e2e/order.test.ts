import type { Page } from '@playwright/test';

import type { Sandbox } from '../sandbox/server';

import { accountOf, expect, test } from './app';

const TRADER = 'trader@demo.example';
const RESTRICTIONS = '/api/rrohibited/checkRestrictionStatus';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });
const choice = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });

/** Bitcoin trades on every day of the week, at 66,000.00 and 66,018.00. */
function openMarket(sandbox: Sandbox, email = TRADER) {
  const { market } = sandbox;
  market.hold();
  market.setPrice('BTCUSD', 66_000);
  return accountOf(sandbox, email);
}

/** From the quotes through the details of the symbol to its order form. */
async function openForm(page: Page, side: 'Sell' | 'Buy'): Promise<void> {
  await button(page, /BTCUSD/).click();
  await button(page, new RegExp(`${side}$`)).click();
  await expect(choice(page, new RegExp(`${side}$`))).toBeChecked();
}

/** Sends the order, and puts the result sheet away once it has told this. */
async function send(page: Page, side: 'Sell' | 'Buy', result: string | RegExp): Promise<void> {
  await button(page, new RegExp(`${side}$`)).click();
  await expect(page.getByText(result)).toBeVisible();
  await button(page, 'Confirm').click();
  await expect(page.getByText(result)).toBeHidden();
}

test('each kind of order goes out as the form shows it, and appears in the lists', async ({
  page,
  sandbox,
  startAs,
}) => {
  const account = openMarket(sandbox);
  await startAs(TRADER);
  await openForm(page, 'Buy');

  // Lots that are not allowed are no order, nor do others take their place between two presses.
  const lots = field(page, 'Lots');
  for (const wrong of ['', '100000']) {
    await lots.fill(wrong);
    await button(page, /Buy$/).dblclick();
    await expect(lots).toHaveValue(wrong);
  }

  await lots.fill('0.3');
  await button(page, '+0.05').click();
  await page.getByRole('switch', { name: 'Take Profit & Stop Loss' }).click();
  await expect(field(page, 'Stop Loss')).toHaveValue('65964.00');
  await field(page, 'Take Profit').fill('60000');
  await button(page, /Buy$/).click();
  await expect(page.getByText('Invalid take profit value')).toBeVisible();
  await field(page, 'Take Profit').fill('70000');
  await send(page, 'Buy', 'Buy BTCUSD 0.35 Lots');
  await expect(page.getByRole('tab', { name: 'Open 1' })).toBeVisible();
  expect(sandbox.market.positionsOf(account)).toMatchObject([
    { SYMBOL: 'BTCUSD', CMD: 0, VOLUME: 0.35, TP: 70_000, SL: 65_964 },
  ]);

  await page.getByRole('switch', { name: 'Take Profit & Stop Loss' }).click();
  await choice(page, 'Limit Order').click();
  const price = field(page, 'Pending Price');
  await expect(price).toHaveValue('66019.00');
  for (const [side, at, cmd, type] of [
    ['Buy', '65000', 2, 'Buy Limit'],
    ['Buy', '67000', 4, 'Buy Stop'],
    ['Sell', '67000.5', 3, 'Sell Limit'],
    ['Sell', '65000.5', 5, 'Sell Stop'],
  ] as const) {
    await choice(page, new RegExp(`${side}$`)).click();
    await price.fill(at);
    await send(page, side, new RegExp(`^${type} BTCUSD 0.35 Lots`));
    expect(sandbox.market.pendingOf(account)).toContainEqual(
      expect.objectContaining({ CMD: cmd, VOLUME: 0.35, OPEN_PRICE: Number(at), TP: 0, SL: 0 }),
    );
  }
  await page.getByRole('tab', { name: 'Pending 4' }).click();
  await expect(page.getByText('Sell Stop')).toBeVisible();
  await expect(price).toHaveValue('65000.50');
});

test('an order waits for its permission, and is dropped when that comes too late', async ({
  page,
  sandbox,
  startAs,
}) => {
  const account = openMarket(sandbox);
  await startAs(TRADER);
  await openForm(page, 'Sell');
  const question = sandbox.faults.hold(RESTRICTIONS);
  await button(page, /Sell$/).click();
  await question.arrived;
  await expect(button(page, /Sell$/)).toBeDisabled();
  question.release();
  await expect(page.getByText('Order Success')).toBeVisible();
  await button(page, 'Confirm').click();

  const late = sandbox.faults.hold(RESTRICTIONS);
  await expect(button(page, /Sell$/)).toBeEnabled();
  await button(page, /Sell$/).click();
  await late.arrived;
  await page.goBack();
  const answer = page.waitForResponse(`**${RESTRICTIONS}`);
  late.release();
  await (await answer).finished();
  // An order would have reached the server before the next quote comes from there.
  sandbox.market.setPrice('BTCUSD', 65_000);
  await expect(button(page, /Sell$/)).toContainText('65,000.00');
  expect(sandbox.market.positionsOf(account)).toHaveLength(1);
});

test('nobody trades in a closed market, or where trading is not allowed', async ({
  page,
  sandbox,
  startAs,
}) => {
  openMarket(sandbox);
  await startAs(TRADER);
  await openForm(page, 'Sell');
  await expect(button(page, /Sell$/)).toBeEnabled();

  const reply = { code: 200, data: { direct_trade_enabled: 0 } };
  sandbox.faults.set('/api/member/country_business_permission', { reply });
  await page.reload();
  await expect(page.getByText(/trading services are temporarily unavailable/)).toBeVisible();
  await expect(button(page, /Sell$/)).toBeDisabled();

  sandbox.faults.clear();
  const bitcoin = sandbox.market.instruments.get('BTCUSD');
  if (bitcoin) bitcoin.sessions = {};
  await page.reload();
  await expect(choice(page, /Sell$/)).toContainText('66,000.00');
  await expect(button(page, /Sell$/)).toBeDisabled();
});

test('an account below its minimum deposit is told what is missing', async ({
  page,
  sandbox,
  startAs,
}) => {
  openMarket(sandbox);
  await startAs(TRADER);
  const reply = {
    code: 200,
    data: [
      { can_trade: '0', readonly_min_deposit: 100, current_balance: 40, shortfall_amount: 60 },
    ],
  };
  sandbox.faults.set('/api/trade/check_permission', { reply });
  await button(page, /BTCUSD/).click();
  await button(page, /Sell$/).click();
  await expect(page.getByText(/remaining 60.00 USD/)).toBeVisible();
});

test('a newcomer is shown the chart of the first favorite, and goes on to another symbol', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs(TRADER);
  await page.evaluate(() => localStorage.setItem('isFirstShowKlineDilog', 'true'));
  await page.goto(`${sandbox.url}/trade`);
  const bubble = page.getByText('Tap to view fullscreen market');
  await expect(bubble).toBeVisible();
  await page.mouse.click(100, 700);
  await expect(bubble).toBeHidden();
  await page.reload();
  await button(page, 'Expand K-line chart').click();
  await expect(bubble).toBeHidden();
  await expect(page.frameLocator('iframe').locator('canvas').first()).toBeVisible();

  await button(page, 'EURUSD').click();
  await button(page, /XAUUSD/).click();
  await expect(button(page, 'XAUUSD')).toBeVisible();
  await expect(page.locator('iframe').filter({ visible: true })).toHaveCount(0);
  await expect(button(page, /Sell$/)).toContainText('2,3');
});

test('a look at the chart leaves the order as it was typed', async ({ page, sandbox, startAs }) => {
  const account = openMarket(sandbox);
  for (const lots of [0.1, 0.2, 0.3, 0.4]) {
    sandbox.market.openPosition(account, { symbol: 'BTCUSD', cmd: 0, lots });
  }
  await startAs(TRADER);
  await openForm(page, 'Buy');
  await field(page, 'Lots').fill('0.35');
  await button(page, 'Quote Details').click();
  await expect(page).toHaveURL(/kline/);
  await page.goBack();
  await expect(field(page, 'Lots')).toHaveValue('0.35');

  // The prices under the chart lead to the same form, wherever the list below it was scrolled to, and
  // it is not there twice.
  await expect(page.getByRole('tab', { name: 'Open 4' })).toBeVisible();
  await choice(page, 'Market Order').hover();
  await page.mouse.wheel(0, 2000);
  await expect(field(page, 'Lots')).not.toBeInViewport();
  await button(page, 'Quote Details').click();
  // A computer's window is wide, but no phone held sideways, whose chart leaves no room for them.
  await page.setViewportSize({ width: 1280, height: 800 });
  await button(page, /Sell$/).click();
  await expect(choice(page, /Sell$/)).toBeChecked();
  await expect(field(page, 'Lots')).toBeInViewport();
  await expect(field(page, 'Lots')).toHaveValue('0.35');
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/kline/);
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/home/);
});
