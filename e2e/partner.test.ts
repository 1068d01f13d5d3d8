import { DAY } from '../sandbox/market/clock';

import { allowClipboard, expect, memberOf, setVisibility, tab, test } from './app';

test('a broker invites, makes a customer an agent and reads what they paid, on a side of their own', async ({
  page,
  context,
  sandbox,
  startAs,
}) => {
  await allowClipboard(context, sandbox);
  await startAs('partner@demo.example');
  await tab(page, 'Mine').click();
  await page.getByRole('button', { name: 'IB Zone' }).click();
  await expect(tab(page, 'Dashboard')).toBeVisible();
  await page.reload();

  await page.getByRole('button', { name: 'Invite' }).click();
  await page.getByRole('button', { name: 'Live 1/Standard' }).click();
  await page.getByRole('tab', { name: 'Live 2' }).click();
  await page.getByRole('radio', { name: 'Standard' }).click();
  await expect(page.getByText('Invite Code: T1002')).toBeVisible();
  await page.getByRole('button', { name: 'Copy' }).first().click();
  await expect(page.getByText('Copy Success')).toBeVisible();
  const link = await page.evaluate(() => navigator.clipboard.readText());
  expect(link).toBe(`${sandbox.url}/login/register?ref=T1002`);
  await page.keyboard.press('Escape');

  const customer = memberOf(sandbox, 'client1102@demo.example');
  const search = page.getByRole('searchbox').filter({ visible: true });
  await tab(page, 'Client').click();
  await search.fill(String(customer.id));
  await search.press('Enter');
  await expect(page.getByText('Member ID')).toHaveCount(1);
  await page.getByRole('button', { name: 'Assign Agent' }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByText('Agent Allocation Successful')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Assign Agent' })).toBeHidden();

  const yesterday = Date.now() - 24 * 60 * 60 * 1000;
  const wallet = sandbox.book.walletOf(customer);
  sandbox.market.past.pay('deposit', yesterday, 123.45, undefined, wallet);
  await tab(page, 'Fund').click();
  await search.fill(String(customer.id));
  await search.press('Enter');
  await page.getByRole('button', { name: '123.45 USD' }).click();
  await expect(page.getByText('Payment Time')).toBeVisible();
  await page.keyboard.press('Escape');

  await tab(page, 'Mine').click();
  // What lies below the button on the other side hears nothing of the second press.
  await page.getByRole('button', { name: 'Personal Area' }).dblclick();
  await expect(tab(page, 'Market')).toBeVisible();
  await page.reload();
  await expect(tab(page, 'Market')).toBeVisible();
});

test('the next start opens the side that was on screen last', async ({ page, startAs }) => {
  await startAs('partner@demo.example');
  await tab(page, 'Mine').click();
  await page.getByRole('button', { name: 'IB Zone' }).click();
  await expect(tab(page, 'Dashboard')).toBeVisible();
  await page.reload();
  await expect(tab(page, 'Dashboard')).toBeVisible();

  await page.goBack();
  await expect(tab(page, 'Market')).toBeVisible();
  await page.reload();
  await expect(tab(page, 'Market')).toBeVisible();
  await expect(tab(page, 'Dashboard')).toBeHidden();
});

test.describe('where no summer time moves the days', () => {
  test.use({ timezoneId: 'Asia/Kolkata' });

  test('a broker who comes back on another day reads the figures of that day', async ({
    page,
    startAs,
  }) => {
    const now = Date.now();
    await page.clock.install({ time: now });
    await startAs('partner@demo.example');
    const asked = async () => {
      const request = await page.waitForRequest('**/api/agent/index_data');
      return (request.postDataJSON() as { today_start_time: number }).today_start_time;
    };
    await tab(page, 'Mine').click();
    await page.getByRole('button', { name: 'IB Zone' }).click();
    const [midnight] = await Promise.all([
      asked(),
      page.getByRole('tab', { name: 'Customer Statistics' }).click(),
    ]);
    await setVisibility(page, 'hidden');
    await page.clock.setSystemTime(now + 3 * DAY);
    const [later] = await Promise.all([asked(), setVisibility(page, 'visible')]);
    expect(later - midnight).toBe((3 * DAY) / 1000);
  });
});

test('a page of the broker’s side opens at its address, for brokers alone', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs('partner@demo.example');
  const { id } = memberOf(sandbox, 'trader@demo.example');
  await page.goto(`${sandbox.url}/customerDetail?member_id=${id}`);
  await expect(page.getByText('Tara Trader')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(tab(page, 'Dashboard')).toBeVisible();
  await page.goto(`${sandbox.url}/settings`);
  await expect(page.getByRole('button', { name: 'Log Out' })).toBeVisible();

  await startAs('trader@demo.example');
  await page.goto(`${sandbox.url}/IBAppMain`);
  await expect(tab(page, 'Market')).toBeVisible();
  await expect(tab(page, 'Dashboard')).toBeHidden();
});
