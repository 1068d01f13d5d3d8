import type { Page } from '@playwright/test';

import { DAY, startOfServerDay } from '../sandbox/market/clock';

import { accountOf, expect, openScreen, tab, test } from './app';

const PARTNER = 'partner@demo.example';

const shown = (page: Page, role: 'button' | 'link', name: string | RegExp) =>
  page.getByRole(role, { name }).filter({ visible: true });

test('a broker follows a customer’s rebates to those who earn them, and has a file made', async ({
  page,
  startAs,
}) => {
  await startAs(PARTNER);
  await tab(page, 'Mine').click();
  await page.getByText('IB Zone').click();
  await tab(page, 'Report').click();
  await shown(page, 'button', /Tara Trader/).click();
  await shown(page, 'link', 'Trading Rebates').click();
  const ofCustomer = shown(page, 'button', /^Tara Trader.*Rebates User/);
  const ofOthers = shown(page, 'button', /^(?!Tara Trader).*Rebates User/);
  await expect(ofCustomer.first()).toBeVisible();
  await expect(ofOthers).toHaveCount(0);

  await shown(page, 'button', 'Filter').click();
  await shown(page, 'button', 'Export').click();
  await shown(page, 'button', 'Go to Download Center').click();
  await expect(page.getByText(/^commission_log_.*\.csv$/)).toBeVisible();
  await page.goBack();

  await ofCustomer.first().click();
  const rebate = page.getByRole('dialog', { name: 'Trading Rebates Details' });
  await rebate.getByRole('link', { name: 'Ian Broker' }).click();
  await expect(page.getByText('Receive User Details')).toBeVisible();
  await ofOthers.first().click();
  await expect(rebate.getByText('Ian Broker')).toBeVisible();
  await expect(rebate.getByRole('link', { name: 'Ian Broker' })).toHaveCount(0);
});

test.describe('with the phone on the clock of the trade servers', () => {
  test.use({ timezoneId: 'Europe/Moscow' });

  test('what a customer has paid and brought in a day is the same in all reports', async ({
    page,
    sandbox,
    startAs,
  }) => {
    const HOUR = DAY / 24;
    const { past } = sandbox.market;
    const account = accountOf(sandbox, 'client1103@demo.example');
    const midnight = startOfServerDay(Date.now()) - DAY;
    // What comes before midnight belongs to another day. Withdrawals take five hours to be approved.
    for (const [time, amount] of [
      [midnight + HOUR, 70],
      [midnight - HOUR, 900],
    ] as const) {
      past.pay('deposit', time, amount, undefined, account);
      past.pay('withdrawal', time - 5 * HOUR, amount / 10, account);
      const order = { position: amount, symbol: 'EURUSD', cmd: 0, lots: amount / 100 } as const;
      past.trade(account, { ...order, openedAt: time - HOUR, closedAt: time });
    }
    const filterYesterday = async (field: string | RegExp) => {
      await shown(page, 'button', 'Filter').click();
      await shown(page, 'button', field).click();
      await shown(page, 'button', 'Yesterday').click();
      await shown(page, 'button', 'OK').click();
      await shown(page, 'button', 'Confirm').click();
    };

    await startAs(PARTNER);
    await openScreen(page, 'IBAppMain', { screen: 'ReportIb' });
    await filterYesterday('Start and End Time');
    await shown(page, 'button', /Ximena.* 7\.00.* 70\.00/).click();
    const details = page.getByRole('dialog', { name: 'Proxy Report Details' });
    await expect(details.getByText('4.2', { exact: true })).toBeVisible();
    await details.getByRole('link', { name: 'Trading Rebates' }).click();
    await filterYesterday(/ to /);
    await expect(page.getByText(/^Total Rebates of Subordinates/).locator('..')).toHaveText(
      /\)4\.2$/,
    );

    await tab(page, 'Fund').click();
    await page.getByRole('searchbox').filter({ visible: true }).fill('1103');
    await filterYesterday('Select start and end time');
    await expect(page.getByText('Total Deposit Amount').locator('..')).toHaveText(/70\.00 USD$/);
    await tab(page, 'Withdrawal Details').click();
    await filterYesterday('Select start and end time');
    await expect(page.getByText('Total Withdrawal Amount').locator('..')).toHaveText(/t7\.00 USD$/);
  });
});
