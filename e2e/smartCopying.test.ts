import { expect, openScreen, test } from './app';

test('a member starts a copy with money of the wallet, adds to it, and gets the rest back', async ({
  page,
  startAs,
}) => {
  await startAs('trader@demo.example');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  /** From the rules to the request that pays. */
  const pay = async (path: string, field: string, amount: string) => {
    await button('Confirm').click();
    await page.getByLabel(field).fill(amount);
    await page.getByLabel('Fund Password').fill('123456');
    const request = page.waitForRequest(`**/api/${path}`);
    await button('Confirm').last().click();
    return (await request).postDataJSON();
  };

  await openScreen(page, 'followTradePage', { type: 'QEL' });
  await page.getByText('Small Change').click();
  await button('Follow Now').click();
  expect(await pay('follow1/apply', 'Follow Amount', '25000,5')).toMatchObject({
    amount: 25000.5,
    invite_code: '',
  });
  await expect(page.getByText(/follow amount: 25000.50 USC/)).toBeVisible();
  await button('View').click();

  await page.getByRole('button', { name: /Small Change/ }).click();
  await button('Add Funds').click();
  expect(await pay('v2/follow1/add_money', 'Investment Amount', '15000')).toMatchObject({
    amount: 15000,
  });
  await expect(page.getByText('15,000 USC')).toBeVisible();
  await button('View').click();
  // The list below the page has been renewed too.
  await expect(page.getByText('40,000.50 USC').last()).toBeVisible();

  await button('Stop Copy Trading').last().click();
  await page.getByLabel('Fund Password').fill('123456');
  await button('Confirm').last().click();
  await expect(page.getByText(/expected settlement \d+\.\d\d USD/)).toBeVisible();
  await expect(button('Add Funds')).toBeHidden();
  await button('View').click();
  await expect(page.getByRole('tab', { name: /^Stopping/, selected: true })).toBeVisible();
  await expect(page.getByRole('button', { name: /Small Change/ })).toBeVisible();
});
