import type { Locator, Page } from '@playwright/test';

import type { store } from '../src/store';

import { expect, test } from './app';

/** What the app lets its tests reach. */
declare const app: { store: typeof store };

const TRADER = 'trader@demo.example';

/** Presses the upper edge of a button, which must not wait until the message has gone. */
async function pressDuring(message: string, button: Locator): Promise<void> {
  const found = await button.evaluate((element, message) => {
    const { x, y, width } = element.getBoundingClientRect();
    return {
      isShown: document.body.innerText.includes(message),
      isFree: element.contains(document.elementFromPoint(x + width / 2, y + 4)),
    };
  }, message);
  expect(found).toEqual({ isShown: true, isFree: true });
  await button.click({ position: { x: 100, y: 4 } });
}

const refuseOrder = (page: Page) =>
  page.evaluate(() =>
    app.store.dispatch({
      type: 'order/addMessageData',
      payload: { event: 'failed', data: { message: 'Market closed' } },
    }),
  );

test('what lies beside a toast or an order notice can be pressed while it shows', async ({
  page,
  sandbox,
  startAs,
}) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await startAs(TRADER);
  sandbox.faults.set('/api/trade/symbol', { status: 500, reply: {} });
  await page.getByRole('tab', { name: 'Metals' }).click();
  await expect(page.getByText('The service is busy right now')).toBeVisible();
  sandbox.faults.clear();
  await pressDuring('The service is busy', page.getByRole('button', { name: 'Retry' }));

  const row = page.getByRole('button', { name: 'XAGUSD' });
  await expect(row).toBeVisible();
  await refuseOrder(page);
  await expect(page.getByText('Market closed')).toBeInViewport();
  await pressDuring('Market closed', row);
  await expect(page).toHaveURL(/kline/);
});

test('an order notice stays to be read with reduced motion', async ({ page, startAs }) => {
  await startAs(TRADER);
  await refuseOrder(page);
  const notice = page.getByText('Market closed');
  await expect(notice).toBeInViewport();
  const since = Date.now();
  await expect(notice).toBeHidden();
  expect(Date.now() - since).toBeGreaterThan(500);
});
