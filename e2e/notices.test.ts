import type { store } from '../src/store';

import { expect, test } from './app';

/** What the app lets its tests reach. */
declare const app: { store: typeof store };

test('what lies beside a toast or an order notice can be pressed while it shows', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs('trader@demo.example');
  sandbox.faults.set('/api/trade/symbol', { status: 500, reply: {} });
  await page.getByRole('tab', { name: 'Metals' }).click();
  const toast = page.getByText('The service is busy right now');
  await expect(toast).toBeVisible();
  sandbox.faults.clear();
  await page.getByRole('button', { name: 'Retry' }).click({ timeout: 1000 });
  await expect(toast).toBeVisible({ timeout: 1 });

  const row = page.getByRole('button', { name: 'XAGUSD' });
  await expect(row).toBeVisible();
  await page.evaluate(() =>
    app.store.dispatch({
      type: 'order/addMessageData',
      payload: { event: 'failed', data: { message: 'Market closed' } },
    }),
  );
  const notice = page.getByText('Market closed');
  await expect(notice).toBeInViewport();
  // The row's upper edge lies beside the notice, in its layer.
  await row.click({ position: { x: 100, y: 4 }, timeout: 1000 });
  await expect(page).toHaveURL(/kline/, { timeout: 1000 });
  await expect(notice).toBeVisible({ timeout: 1 });
});

test('an order notice stays to be read with reduced motion', async ({ page, startAs }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await startAs('trader@demo.example');
  await page.evaluate(() =>
    app.store.dispatch({
      type: 'order/addMessageData',
      payload: { event: 'failed', data: { message: 'Market closed' } },
    }),
  );
  const notice = page.getByText('Market closed');
  await expect(notice).toBeInViewport();
  const since = Date.now();
  await expect(notice).toBeHidden();
  expect(Date.now() - since).toBeGreaterThan(1000);
});
