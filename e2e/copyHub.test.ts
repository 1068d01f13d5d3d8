import { expect, openScreen, test } from './app';

test('what can be copied is found in its own product, and opened from a search under way', async ({
  page,
  startAs,
}) => {
  await startAs('trader@demo.example');
  await openScreen(page, 'followTradePage', { type: 'OriginPlatform' });
  const openSearch = () =>
    page.getByRole('button', { name: 'Search signal or PAMM name' }).last().click();
  const field = page.getByRole('searchbox');
  const found = page.getByRole('button', { name: 'Follow', exact: true });

  await openSearch();
  await expect(found.nth(1)).toBeVisible();
  await field.fill('swing');
  await field.press('Enter');
  await expect(found).toHaveCount(1);

  // The press ends the typing, and with it starts another search.
  await field.fill('nobody has this name');
  await found.click();
  await expect(page.getByText('Signal Details')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('No Data')).toBeVisible();
  await page.goBack();

  // The broker's site for managed accounts is searched as their own tab is.
  await page.route('https://pamm.broker.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: 'A site of its own' }),
  );
  await page.getByRole('tab', { name: 'Dedicated PAMM' }).click();
  await expect(page.frameLocator('iframe').getByText('A site of its own')).toBeVisible();
  await openSearch();
  await expect(page.getByRole('button', { name: 'Subscribe' }).first()).toBeVisible();
});
