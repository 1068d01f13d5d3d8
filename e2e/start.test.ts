import { expect, openScreen, tab, test } from './app';

test('a visitor sees the main tabs and is sent to the login from a protected one', async ({
  page,
  start,
}) => {
  await start();
  for (const name of ['Order', 'Copy Trading', 'Assets', 'Mine']) {
    await expect(tab(page, name)).toBeVisible();
  }
  await tab(page, 'Assets').click();
  await expect(page).toHaveURL(/\/login/);
});

test('a protected route that an address opens leads to the login', async ({ page, sandbox }) => {
  await page.goto(`${sandbox.url}/withdraw`);
  await expect(page).toHaveURL(/\/login/);
});

test('a screen that an address opens has a way back to the main tabs', async ({
  page,
  sandbox,
}) => {
  await page.goto(`${sandbox.url}/kline?symbol=EURUSD`);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(tab(page, 'Market')).toBeVisible();
});

test('the start asks the server for everything once', async ({ page, startAs }) => {
  const asked: string[] = [];
  page.on('request', (request) => {
    const { pathname } = new URL(request.url());
    if (pathname.startsWith('/api/')) asked.push(pathname);
  });
  await startAs('trader@demo.example');
  await expect(page.getByText('EURUSD')).toBeVisible();
  expect(asked.length).toBeGreaterThan(5);
  expect(asked).toEqual([...new Set(asked)]);
});

test('the app opens without its typefaces', async ({ page, start }) => {
  await page.route('**/*.ttf', (route) => route.abort());
  await start();
});

test('a screen that opens while the network is lost comes when it is back', async ({
  page,
  context,
  start,
}) => {
  await start();
  await context.setOffline(true);
  await tab(page, 'Mine').click();
  // A message and the screen itself may both say so.
  await expect(page.getByText('Network error').first()).toBeVisible();
  await expect(tab(page, 'Market')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('Please login')).toBeVisible();
});

test('what failed while the network was lost loads once, as soon as it is back and in front', async ({
  page,
  context,
  startAs,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await startAs('trader@demo.example');
  await button('Withdraw').click();
  await expect(page.getByText('Fee: 1 USD')).toBeVisible();
  await page.goBack();
  await context.setOffline(true);
  await tab(page, 'Metals').click();
  await expect(button('Retry')).toBeVisible();
  await openScreen(page, 'withdraw');
  await expect(button('Retry')).toHaveCount(2);

  const asked: string[] = [];
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  const countOf = (path: string) => asked.filter((one) => one === path).length;
  await context.setOffline(false);
  await expect(page.getByText('Fee: 1 USD')).toBeVisible();
  await expect(page.getByRole('radio', { name: 'USD', exact: true })).toBeVisible();
  expect(countOf('/api/cash/get_my_wallet_list')).toBe(1);
  expect(countOf('/api/pay/pay_out_channle')).toBe(1);
  expect(countOf('/api/member/country_business_permission')).toBe(1);
  expect(countOf('/api/trade/symbol')).toBe(0);
  await page.goBack();
  await expect(page.getByText('XAUUSD')).toBeVisible();
  expect(countOf('/api/trade/symbol')).toBe(1);
});

test('the tabs follow the remote switches', async ({ page, sandbox, start }) => {
  sandbox.faults.set('/api/pub/app_review_config', {
    reply: { code: 200, data: { features: { trade_enabled: false, follow_enabled: false } } },
  });
  await start();
  await expect(tab(page, 'Assets')).toBeVisible();
  await expect(tab(page, 'Order')).toHaveCount(0);
  await expect(tab(page, 'Copy Trading')).toHaveCount(0);
});

test('started without network, the app says so and its reload works', async ({
  page,
  context,
  sandbox,
}) => {
  // The page itself comes from the cache that a phone would have.
  await page.addInitScript(() => {
    if (sessionStorage.getItem('online')) return;
    sessionStorage.setItem('online', 'next time');
    Object.defineProperty(navigator, 'onLine', { get: () => false });
  });
  await page.goto(sandbox.url);
  await expect(page.getByText('No network')).toBeVisible();
  await page.getByRole('button', { name: 'Reload' }).click();
  await expect(tab(page, 'Market')).toBeVisible();
  await context.close();
});
