import { rewardsPage } from '../sandbox/rewardsPage';

import { expect, tab, test } from './app';

test('a member sees their rewards, which a failed token only delays', async ({
  page,
  sandbox,
  startAs,
}) => {
  await page.route(/^https:\/\/\w+\.rewards\.example\//, (route) =>
    route.fulfill({ contentType: 'text/html', body: rewardsPage }),
  );
  await startAs('trader@demo.example');
  sandbox.faults.set('/api/agent/get_ib_widget_token', { reply: { code: 1 }, times: 1 });
  await tab(page, 'Mine').click();
  await page.getByText('QEL Rewards').click();

  const overview = page.frameLocator('iframe[title="Overview"]');
  await expect(overview.getByText('Signing in')).toBeVisible();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(overview.getByText('Gold analysis')).toBeVisible();

  await page.getByRole('tab', { name: 'Store' }).click();
  const store = page.frameLocator('iframe[title="Store"]');
  await expect(store.getByText('Gold analysis')).toBeVisible();
});
