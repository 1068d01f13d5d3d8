import type { Page } from '@playwright/test';

import type { Sandbox } from '../sandbox/server';

import { accountOf, expect, tab, test } from './app';

const RESTRICTION = '/api/rrohibited/checkRestrictionStatus';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });
const showTab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();

/** Closes the result sheet once it says this. The question before it may still be leaving. */
async function putAway(page: Page, result: string): Promise<void> {
  const sheet = page.getByRole('dialog').filter({ hasText: result });
  await sheet.getByRole('button', { name: 'Confirm', disabled: false }).click();
  await expect(sheet).toBeHidden();
}

/** The trader's account, in a market where nothing moves by itself. */
function quietAccount(sandbox: Sandbox) {
  const { market } = sandbox;
  market.hold();
  market.setPrice('EURUSD', 1.1);
  return accountOf(sandbox, 'trader@demo.example');
}

test('a position follows the quotes, closes once, and is found under the closed ones', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market, book } = sandbox;
  const account = quietAccount(sandbox);
  const before = book.balanceOf(account);
  const money = (amount: number) =>
    amount.toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 });
  const ticket = market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots: 0.37 });
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();

  // Bought at the ask of 1.10012.
  await expect(page.getByText('-4.44 USD')).toBeVisible();
  market.setPrice('EURUSD', 1.10135);
  await expect(page.getByText('45.51 USD')).toBeVisible();
  await expect(page.getByText('Floating P&L: 45.51')).toBeVisible();
  await expect(page.getByText(`$ ${money(before + 45.51)}`)).toBeVisible();

  await button(page, 'Close').dblclick();
  await button(page, 'Confirm').dblclick();
  await expect(page.getByText('Buy EURUSD 0.37 Lots')).toBeVisible();
  await putAway(page, 'Close Price 1.10135');
  await expect(page.getByRole('tab', { name: 'Open 0' })).toBeVisible();
  await expect(page.getByText(`Balance: ${money(before + 45.51)}`)).toBeVisible();
  expect(book.deals().filter(({ position }) => position === ticket)).toHaveLength(1);

  await showTab(page, /^Closed/);
  await expect(page.getByText('45.51 USD')).toBeVisible();
  await expect(page.getByText(String(ticket))).toBeVisible();
  await expect(page.getByText('Total P&L: 45.51')).toBeVisible();
});

test('a deleted pending order is told of, and gone', async ({ page, sandbox, startAs }) => {
  const account = quietAccount(sandbox);
  const order = { symbol: 'EURUSD', cmd: 2, lots: 0.5, price: 1.05 };
  const [kept, deleted] = [1, 2].map(() => sandbox.market.placePending(account, order));
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();
  await showTab(page, /^Pending 2/);
  await button(page, 'Delete').first().click();
  await button(page, 'Confirm').dblclick();
  await expect(page.getByText('Buy Limit 0.5 Lots EURUSD at 1.05')).toBeVisible();
  await expect(page.getByText(`#${deleted}`)).toHaveCount(0);
  await expect(page.getByText(`#${kept}`)).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Pending 1' })).toBeVisible();
});

test('each order that comes to nothing says why, and is not sent again', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market, gateway, faults } = sandbox;
  const account = quietAccount(sandbox);
  market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots: 0.1 });
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();

  const data = { is_banned: true, type_name: 'Trading paused', remark: 'Please call us' };
  faults.set(RESTRICTION, { reply: { code: 200, data }, times: 1 });
  await button(page, 'Close').click();
  await expect(page.getByText('Please call us')).toBeVisible();
  await button(page, 'Got it').click();

  const question = page.getByText('Confirm to close the current order');
  /** One press a second counts. */
  const askToClose = () =>
    expect(async () => {
      if (!(await question.isVisible())) await button(page, 'Close').click({ timeout: 500 });
      await expect(question).toBeVisible({ timeout: 500 });
    }).toPass();
  async function expectOutcome(text: string): Promise<void> {
    await askToClose();
    await button(page, 'Confirm').click();
    await putAway(page, text);
    expect(market.positionsOf(account)).toHaveLength(1);
  }
  market.refuse('Off quotes');
  await expectOutcome('Off quotes');
  market.staySilent();
  await expectOutcome('No answer yet');
  await expect(page.getByText('0.1 lots sent, no answer yet')).toBeVisible();

  // A connection that was lost just now is there again by the time it is needed.
  await askToClose();
  gateway.drop();
  await button(page, 'Confirm').click();
  await putAway(page, 'Close Success');
  expect(market.positionsOf(account)).toHaveLength(0);
});

test('a question that is lost on the way keeps no position open', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market, faults } = sandbox;
  const account = quietAccount(sandbox);
  market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots: 0.1 });
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();
  const lost = faults.hold(RESTRICTION);
  await button(page, 'Close').click();
  await lost.arrived;
  await button(page, 'Confirm').click();
  await putAway(page, 'Close Success');
  lost.release();
});

test('a position closes as soon as the gateway is back, also under a login that is renewed just then', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market, broker, gateway } = sandbox;
  const account = quietAccount(sandbox);
  market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots: 0.1 });
  let isAway = false;
  let attempts = 0;
  await page.routeWebSocket(/gateway/, async (socket) => {
    attempts += 1;
    if (isAway) await socket.close();
    else socket.connectToServer();
  });
  await page.clock.install();
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();
  await expect(button(page, 'Close')).toBeVisible();

  isAway = true;
  const before = attempts;
  gateway.drop();
  for (const [count, rest] of [3000, 6000, 12_000, 24_000].entries()) {
    await expect(async () => {
      await page.clock.fastForward(rest);
      expect(attempts).toBeGreaterThan(before + count);
    }).toPass();
  }
  await button(page, 'Close').click();
  await expect(page.getByText('Confirm to close the current order')).toBeVisible();
  isAway = false;
  broker.expireTokens();
  await button(page, 'Confirm').click();
  await putAway(page, 'Close Success');
});

test('a line that breaks without a word costs one try to close a position', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market } = sandbox;
  const account = quietAccount(sandbox);
  market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots: 0.1 });
  const lines: { isBroken: boolean }[] = [];
  await page.routeWebSocket(/gateway/, (socket) => {
    const line = { isBroken: false };
    lines.push(line);
    const server = socket.connectToServer();
    socket.onMessage((frame) => line.isBroken || server.send(frame));
    server.onMessage((frame) => line.isBroken || socket.send(frame));
  });
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();
  await expect(button(page, 'Close')).toBeVisible();
  for (const line of lines) line.isBroken = true;
  for (const outcome of ['No answer yet', 'Close Success']) {
    expect(market.positionsOf(account)).toHaveLength(1);
    await button(page, 'Close').click();
    await button(page, 'Confirm').click();
    await putAway(page, outcome);
  }
  expect(market.positionsOf(account)).toEqual([]);
});

test('of two positions that are closed unasked, one right after the other, none stays open', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { market } = sandbox;
  const account = quietAccount(sandbox);
  for (const lots of [0.1, 0.2]) market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots });
  await page.addInitScript(() => localStorage.setItem('remindChecked', 'remind'));
  await startAs('trader@demo.example');
  await tab(page, 'Order').click();
  await expect(button(page, 'Close')).toHaveCount(2);
  await button(page, 'Close').evaluateAll((buttons) =>
    buttons.forEach((one) => (one as HTMLElement).click()),
  );
  await expect.poll(() => market.positionsOf(account)).toEqual([]);
});
